// `npm run android`: the app on a phone or emulator, with fast refresh, over the local services.
const { spawnSync } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');

const { NO_SDK, adb, sdkEnvironment } = require('./androidSdk');
const { install, modified, root } = require('./install');
const { freePort, runTogether, services } = require('./runTogether');

/** No phone looks for names under "localhost" on itself. These lead there, by way of a public name server. */
const HOST = process.env.EXPO_PUBLIC_SERVICES_HOST ?? '127.0.0.1.nip.io';

function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

/** From each phone, this port leads to our machine. */
function forward(port) {
  const { error, stdout } = spawnSync(adb, ['devices'], { encoding: 'utf8' });
  if (error) stop(NO_SDK);
  const phones = Array.from(stdout.matchAll(/^(\S+)\tdevice\b/gm), ([, name]) => name);
  const reached = phones.filter((phone) => {
    const { status } = spawnSync(adb, ['-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`], {
      stdio: ['ignore', 'ignore', 'inherit'],
    });
    return status === 0;
  });
  if (reached.length > 0) return;
  if (/\tunauthorized$/m.test(stdout)) stop('Your phone asks whether to allow USB debugging. Confirm it there first.');
  stop('No phone answers. Connect one that allows USB debugging, or start an emulator.');
}

/** The toolkit generates the Android project only when there is none: one that is older than its sources has to go. */
function removeOldProject() {
  const added = fs.readdirSync(path.join(root, 'native'), { recursive: true }).map((file) => path.join('native', file));
  const sources = ['app.config.ts', 'package-lock.json', ...added];
  if (Math.max(...sources.map(modified)) < modified('android/app/build.gradle')) return;
  fs.rmSync(path.join(root, 'android'), { recursive: true, force: true });
}

async function main() {
  install();
  const port = await freePort(4800);
  forward(port);
  removeOldProject();

  runTogether([services('--port', port), ['expo/bin/cli', 'run:android']], {
    ...sdkEnvironment,
    EXPO_PUBLIC_SERVICES_HOST: HOST,
    EXPO_PUBLIC_SERVICES_PORT: port,
    EXPO_PUBLIC_LOGGING: 'on',
  });
}

main();
