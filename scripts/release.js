// `npm run release`: the app for members, made anew with the settings of this environment.
const { spawnSync } = require('node:child_process');
const path = require('node:path');

const { sdkEnvironment } = require('./androidSdk');
const { install, root } = require('./install');

const android = path.join(root, 'android');
const gradle = path.join(android, process.platform === 'win32' ? 'gradlew.bat' : 'gradlew');

function run(command, options, cwd) {
  const { status } = spawnSync(command, options, {
    cwd,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...sdkEnvironment, IS_RELEASE: 'yes' },
  });
  if (status !== 0) process.exit(status ?? 1);
}

install();
run('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install', '--clean'], root);
run(gradle, ['app:bundleRelease', 'app:assembleRelease'], android);

const outputs = path.join('android', 'app', 'build', 'outputs');
console.log(`For the store: ${path.join(outputs, 'bundle', 'release', 'app-release.aab')}`);
console.log(`For a phone:   ${path.join(outputs, 'apk', 'release', 'app-release.apk')}`);
