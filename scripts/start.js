// `npm start`: everything that a fresh clone needs to show the app in a browser.
const { spawn } = require('node:child_process');

const { buildWeb } = require('./build');
const { install, root } = require('./install');

install();
buildWeb();
spawn('npx', ['tsx', 'sandbox/main.ts', ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
  shell: process.platform === 'win32',
}).on('exit', (code) => process.exit(code ?? 0));
