// `npm start`: everything that a fresh clone needs to show the app in a browser.
const { parseArgs } = require('node:util');

const { buildWeb } = require('./build');
const { install } = require('./install');
const { freePort, runTogether } = require('./runTogether');

async function main() {
  const { values } = parseArgs({ options: { port: { type: 'string', default: process.env.PORT || '4800' } } });
  install();
  buildWeb();
  const port = await freePort(Number(values.port));
  runTogether([['tsx/dist/cli.mjs', 'sandbox/main.ts', '--port', port]]);
}

main();
