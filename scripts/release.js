// `npm run release`: the app for members, made anew with the settings of this environment.
const { spawnSync } = require('node:child_process');
const path = require('node:path');

const { NO_SDK, hasSdk, sdkEnvironment } = require('./androidSdk');
const { install, root } = require('./install');
const { wrongSettings } = require('./wrongSettings');

const NO_JDK = 'No JDK was found. Install JDK 17. JAVA_HOME, if it’s set, names its folder.';

// By its bare name: Windows would cut a path at its first space.
const gradle = process.platform === 'win32' ? 'gradlew.bat' : './gradlew';

function run(command, options, cwd) {
  const { status } = spawnSync(command, options, {
    cwd,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...sdkEnvironment },
  });
  if (status !== 0) process.exit(status ?? 1);
}

install();
process.env.IS_RELEASE = 'yes';
// The toolkit takes settings from .env files, too.
require('@expo/env').loadProjectEnv(root, { mode: 'production', silent: true });
// Where Gradle looks for it. Some systems have a `java` that only says that there is none.
const java = process.env.JAVA_HOME ? path.join(process.env.JAVA_HOME, 'bin', 'java') : 'java';
const hasJdk = spawnSync(java, ['-version']).status === 0;
const wrong = [...wrongSettings(process.env), ...(hasSdk ? [] : [NO_SDK]), ...(hasJdk ? [] : [NO_JDK])];
if (wrong.length > 0) {
  console.error(wrong.join('\n'));
  process.exit(1);
}

run('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install', '--clean'], root);
run(gradle, ['app:bundleRelease', 'app:assembleRelease'], path.join(root, 'android'));

const outputs = path.join('android', 'app', 'build', 'outputs');
// The store refuses what that key has signed.
if (process.env.SIGN_WITH_DEBUG_KEY !== 'on') {
  console.log(`For the store: ${path.join(outputs, 'bundle', 'release', 'app-release.aab')}`);
}
console.log(`For a phone:   ${path.join(outputs, 'apk', 'release', 'app-release.apk')}`);
