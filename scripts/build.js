const { spawnSync } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');

const { root } = require('./install');

/** What the built page is made of. */
const SOURCES = ['src', 'assets', 'public', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];

const WEB_FOLDER = path.join(root, 'dist', 'web');

function newest(entry) {
  const stats = fs.statSync(entry, { throwIfNoEntry: false });
  if (!stats) return 0;
  if (!stats.isDirectory()) return stats.mtimeMs;
  return Math.max(stats.mtimeMs, ...fs.readdirSync(entry).map((name) => newest(path.join(entry, name))));
}

/** Builds the page that the local services serve, unless the built one is up to date. */
function buildWeb() {
  const built = newest(path.join(WEB_FOLDER, 'index.html'));
  if (built > Math.max(...SOURCES.map((name) => newest(path.join(root, name))))) return;

  console.log('Building the page …');
  const { status, stdout, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', 'web', '--output-dir', WEB_FOLDER],
    { cwd: root, encoding: 'utf8', env: { ...process.env, CI: '1' }, shell: process.platform === 'win32' },
  );
  if (status !== 0) throw new Error(`The page could not be built:\n${stdout}\n${stderr}`);
}

module.exports = { buildWeb, WEB_FOLDER };

if (require.main === module) buildWeb();
