const { withDangerousMod } = require('expo/config-plugins');
const fs = require('node:fs');
const path = require('node:path');

/** Copies `native/main` into the Android project, which is generated anew each time. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const target = path.join(mod.modRequest.platformProjectRoot, 'app', 'src', 'main');
      fs.cpSync(path.join(__dirname, 'main'), target, { recursive: true });
      return mod;
    },
  ]);
