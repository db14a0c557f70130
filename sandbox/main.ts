import { parseArgs } from 'node:util';

import { baseAddress } from './server/marks';
import { startServer } from './server/startServer';

async function main() {
  const { values } = parseArgs({ options: { port: { type: 'string' }, app: { type: 'string' } } });
  const { port, url } = await startServer({
    port: Number(values.port ?? process.env.PORT ?? 4800),
    appAddress: values.app,
  });
  console.log(`The app         ${url}\nControl page    ${baseAddress('control', String(port))}`);
}

main().catch((error) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${error.port} is taken: choose another with --port.` : error);
  process.exitCode = 1;
});
