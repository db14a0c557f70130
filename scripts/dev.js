// `npm run dev`: the local services, and the app with fast refresh. `npm run gallery` shows the gallery's pages instead.
const { spawn } = require('node:child_process');
const { once } = require('node:events');
const net = require('node:net');
const path = require('node:path');

const { install, root } = require('./install');

/** The sample world is data, too, which nobody imports as code. */
const WATCHED = ['watch', '--clear-screen=false', '--include', 'sandbox/**/*'];

/** The wanted port, or a free one when somebody else has it. */
async function freePort(wanted) {
  const server = net.createServer();
  try {
    await once(server.listen(wanted), 'listening');
  } catch {
    await once(server.listen(0), 'listening');
  }
  const { port } = server.address();
  await once(server.close(), 'close');
  return String(port);
}

async function main() {
  install();
  const [routes = 'src/routes'] = process.argv.slice(2);
  const servicesPort = await freePort(4800);
  const appPort = await freePort(8081);
  // Sign-in needs that name: plain localhost shares no cookies with the services.
  const app = `http://app.quorvex.localhost:${appPort}`;

  // Started without a shell or npx between, which would leave them running when we go.
  const start = (program, ...options) =>
    spawn(process.execPath, [path.join(root, 'node_modules', program), ...options], {
      cwd: root,
      stdio: 'inherit',
      env: {
        ...process.env,
        EXPO_PUBLIC_SERVICES_PORT: servicesPort,
        EXPO_PUBLIC_LOGGING: 'on',
        QUORVEX_ROUTES: routes,
      },
    });
  const children = [
    start('tsx/dist/cli.mjs', ...WATCHED, 'sandbox/main.ts', '--port', servicesPort, '--app', app),
    start('expo/bin/cli', 'start', '--web', '--port', appPort),
  ];

  const stop = () => children.forEach((child) => child.kill());
  children.forEach((child) => child.on('exit', stop));
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);
}

main();
