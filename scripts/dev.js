// `npm run dev`: the local services, and the app with fast refresh. `npm run gallery` shows the gallery's pages instead.
const { spawn } = require('node:child_process');

const { install, root } = require('./install');

const SERVICES_PORT = '4800';
const [routes = 'src/routes'] = process.argv.slice(2);

install();

const options = {
  cwd: root,
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: {
    ...process.env,
    EXPO_PUBLIC_SERVICES_PORT: SERVICES_PORT,
    EXPO_PUBLIC_LOGGING: 'on',
    QUORVEX_ROUTES: routes,
  },
};
const services = spawn('npx', ['tsx', 'sandbox/main.ts', '--port', SERVICES_PORT], options);
const bundler = spawn('npx', ['expo', 'start', '--web', '--port', '8081'], options);

console.log('Open http://app.quorvex.localhost:8081 (sign-in needs that name; plain localhost has no cookies).');

const stop = () => [services, bundler].forEach((child) => child.kill());
services.on('exit', stop);
bundler.on('exit', stop);
process.on('SIGINT', stop);
