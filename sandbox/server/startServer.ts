import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';

import { createControl } from '../control/createControl';
import { createAppFiles } from './appFiles';
import { createServices } from './createServices';
import { baseAddress, fillMarks } from './marks';
import { type RawCall, readRequest } from './readRequest';
import type { Answer } from './route';
import { allowOrigin, answerPreflight, send } from './send';

interface Options {
  /** 0 takes a free one. */
  port?: number;
  /** Where the app's web build lies. */
  appFolder?: string;
  /** Where the app is served instead, while it's being edited. */
  appAddress?: string;
}

function reportFailure(error: unknown): Answer {
  console.error(error);
  return { status: 500, type: 'text/plain', body: String(error) };
}

/** Starts all services on one port; the host name tells them apart. */
export async function startServer({ port = 4800, appFolder = 'dist/web', appAddress }: Options = {}) {
  const services = createServices();
  const answerControl = createControl(services);
  const answerApp = appAddress
    ? async ({ path }: RawCall): Promise<Answer> => ({ status: 302, headers: { Location: appAddress + path } })
    : createAppFiles(resolve(appFolder));

  async function handle(request: IncomingMessage, response: ServerResponse) {
    if (request.method === 'OPTIONS') return answerPreflight(request, response);

    const call = await readRequest(request);
    const fill = (text: string) => fillMarks(text, call.port, call.machine);
    allowOrigin(request, response);

    if (call.host === 'control') {
      return send(response, await answerControl(call, fill).catch(reportFailure), fill);
    }

    const entry = services.log.addRequest(call);
    const startedAt = Date.now();
    const answering = call.host === 'app' ? answerApp(call) : services.answer(call, entry, fill);
    const answer = await answering.catch(reportFailure);
    if (answer === 'cut') return request.socket.destroy();

    // Noted before it is sent: who has the answer finds it in the log.
    entry.status = answer.status ?? 200;
    entry.ms = Date.now() - startedAt;
    await send(response, answer, fill);
  }

  const server = createServer((request, response) => {
    handle(request, response).catch((error) => {
      // A caller who leaves early is no news.
      if (!request.socket.destroyed) console.error(error);
      response.destroy();
    });
  });
  await new Promise<void>((listening, failed) => {
    server.once('error', failed).listen(port, '127.0.0.1', listening);
  });
  const usedPort = (server.address() as AddressInfo).port;

  return {
    port: usedPort,
    url: appAddress ?? baseAddress('app', String(usedPort)),
    async close() {
      const closed = new Promise((done) => server.close(done));
      server.closeAllConnections();
      await closed;
    },
  };
}
