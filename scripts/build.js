const { spawnSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');

const { root } = require('./install');
const { settings } = require('./settings');

/** The files that the built page is made of. */
const SOURCES = [
  ...['src', 'assets', 'public', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'],
  ...['.env', '.env.local', '.env.production'],
];

const WEB_FOLDER = path.join(root, 'dist', 'web');
const STAMP = path.join(WEB_FOLDER, 'made-of.txt');

/** Each file below with the date of its last change. */
function dates(entry) {
  const stats = fs.statSync(entry, { throwIfNoEntry: false });
  if (!stats?.isDirectory()) return [`${entry} ${stats?.mtimeMs}`];
  return fs.readdirSync(entry).flatMap((name) => dates(path.join(entry, name)));
}

/** Another text whenever the page would become another one. */
function stamp() {
  const files = SOURCES.flatMap((name) => dates(path.join(root, name)));
  return createHash('sha1')
    .update([settings(), ...files].join('\n'))
    .digest('hex');
}

const isBuilt = (wanted) => fs.existsSync(STAMP) && fs.readFileSync(STAMP, 'utf8') === wanted;

/** Builds the page that the local services serve, unless the built one is up to date. */
function buildWeb() {
  const wanted = stamp();
  if (isBuilt(wanted)) return;

  console.log('Building the page: half a minute, as a rule …');
  const { status, stdout, stderr } = spawnSync(
    'npx',
    // Without the path to the project, which Windows would cut at its first space.
    ['expo', 'export', '--platform', 'web', '--output-dir', path.relative(root, WEB_FOLDER)],
    { cwd: root, encoding: 'utf8', env: { ...process.env, CI: '1' }, shell: process.platform === 'win32' },
  );
  if (status !== 0) throw new Error(`The page could not be built:\n${stdout}\n${stderr}`);
  fs.writeFileSync(STAMP, wanted);
}

module.exports = { buildWeb, WEB_FOLDER };

if (require.main === module) buildWeb();
