const { spawn } = require('node:child_process');
const { once } = require('node:events');
const net = require('node:net');
const path = require('node:path');

const { root } = require('./install');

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
  if (port !== wanted) console.log(`Port ${wanted} is taken: ${port} does instead.`);
  return String(port);
}

/** The local services, which start anew when something in their folder changes: sample data, too. */
const services = (...options) => [
  ...['tsx/dist/cli.mjs', 'watch', '--clear-screen=false', '--include', 'sandbox/**/*'],
  ...['sandbox/main.ts', ...options],
];

/** Starts programs of our packages. When one ends, all do, and we with it. */
function runTogether(commands, environment = {}) {
  const children = commands.map(([program, ...options]) =>
    // Without a shell or npx between, which would leave them running when we go.
    spawn(process.execPath, [path.join(root, 'node_modules', program), ...options], {
      cwd: root,
      stdio: 'inherit',
      env: { ...process.env, ...environment },
    }),
  );
  const stop = () => children.forEach((child) => child.kill());
  for (const child of children) {
    child.on('exit', (code) => {
      process.exitCode ||= code ?? 0;
      stop();
    });
  }
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);
}

module.exports = { freePort, runTogether, services };
