const fs = require('node:fs');

/** Hands a test the letters themselves, where the app is given the address of their file. */
module.exports = {
  process: (_, file) => ({
    code: `module.exports = new Uint8Array(Buffer.from('${fs.readFileSync(file, 'base64')}', 'base64'));`,
  }),
};
