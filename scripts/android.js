// `npm run android`: the app on a phone or emulator, with fast refresh, over the local services.
const { spawnSync } = require('node:child_process');

const { install } = require('./install');
const { freePort, runTogether, services } = require('./runTogether');

/** No phone looks for names under "localhost" on itself. These lead there, by way of a public name server. */
const HOST = process.env.EXPO_PUBLIC_SERVICES_HOST ?? '127.0.0.1.nip.io';

async function main() {
  install();
  const port = await freePort(4800);
  // From there this leads to our machine.
  const { status } = spawnSync('adb', ['reverse', `tcp:${port}`, `tcp:${port}`], { stdio: 'inherit' });
  if (status !== 0) {
    console.error('Connect a phone or start an emulator first: "adb devices" has to name it.');
    process.exit(1);
  }

  runTogether([services('--port', port), ['expo/bin/cli', 'run:android']], {
    EXPO_PUBLIC_SERVICES_HOST: HOST,
    EXPO_PUBLIC_SERVICES_PORT: port,
    EXPO_PUBLIC_LOGGING: 'on',
  });
}

main();
