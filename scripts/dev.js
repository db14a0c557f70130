// `npm run dev`: the local services, and the app with fast refresh. `npm run gallery` shows the gallery's pages instead.
const { setTimeout: pause } = require('node:timers/promises');

const { install } = require('./install');
const { freePort, runTogether, services } = require('./runTogether');

/** The toolkit ends on an address of its own, where the app shares no cookies with the services. */
async function nameLast(app) {
  const isUp = () => fetch(`${app.replace('app.quorvex.', '')}/status`).catch(() => false);
  while (!(await isUp())) await pause(500, undefined, { ref: false });
  await pause(2000, undefined, { ref: false });
  console.log(`\nOpen ${app}`);
}

async function main() {
  install();
  const [routes = 'src/routes'] = process.argv.slice(2);
  const servicesPort = await freePort(4800);
  const appPort = await freePort(8081);
  // Sign-in needs that name: plain localhost shares no cookies with the services.
  const app = `http://app.quorvex.localhost:${appPort}`;

  runTogether([services('--port', servicesPort, '--app', app), ['expo/bin/cli', 'start', '--web', '--port', appPort]], {
    EXPO_PUBLIC_SERVICES_PORT: servicesPort,
    EXPO_PUBLIC_LOGGING: 'on',
    QUORVEX_ROUTES: routes,
  });
  await nameLast(app);
}

main();
