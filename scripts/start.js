// `npm start`: everything that a fresh clone needs to show the app in a browser.
const { buildWeb } = require('./build');
const { install } = require('./install');
const { freePort, runTogether } = require('./runTogether');

async function main() {
  install();
  buildWeb();
  const port = await freePort(4800);
  runTogether([['tsx/dist/cli.mjs', 'sandbox/main.ts', '--port', port, ...process.argv.slice(2)]]);
}

main();
