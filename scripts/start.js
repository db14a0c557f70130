// `npm start`: everything that a fresh clone needs to show the app in a browser.
const { buildWeb } = require('./build');
const { install } = require('./install');
const { runTogether } = require('./runTogether');

install();
buildWeb();
runTogether([['tsx/dist/cli.mjs', 'sandbox/main.ts', ...process.argv.slice(2)]]);
