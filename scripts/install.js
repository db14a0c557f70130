const { spawnSync } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');

/** When a file of the project was last changed; 0 if there is none. */
const modified = (file) => {
  try {
    return fs.statSync(path.join(root, file)).mtimeMs;
  } catch {
    return 0;
  }
};

/** Installs the packages when they are missing or older than the list of them. */
function install() {
  const [major] = process.versions.node.split('.').map(Number);
  if (major < 20) throw new Error(`Quorvex needs Node 20 or later; this is ${process.version}.`);
  if (modified('node_modules/.package-lock.json') >= modified('package-lock.json')) return;

  console.log('Installing the packages: two or three minutes, as a rule …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error('The packages could not be installed.');
  // npm keeps the date of an unchanged list, which would have them installed again next time.
  const now = new Date();
  fs.utimesSync(path.join(root, 'node_modules/.package-lock.json'), now, now);
}

module.exports = { install, modified, root };
