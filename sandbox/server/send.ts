import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';

import type { Answer } from './route';

/** Lets pages of any origin read the answer, with their cookies. */
export function allowOrigin(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('Vary', 'Origin');
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  response.setHeader('Access-Control-Expose-Headers', 'Location, Content-Length, Date');
  if (request.headers.origin) response.setHeader('Access-Control-Allow-Origin', request.headers.origin);
}

export function answerPreflight(request: IncomingMessage, response: ServerResponse) {
  allowOrigin(request, response);
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, DELETE');
  response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '');
  response.writeHead(204).end();
}

export async function send(response: ServerResponse, answer: Answer, fill: (text: string) => string) {
  const { status = 200, json, headers = {} } = answer;
  const body = json === undefined ? (answer.body ?? '') : fill(JSON.stringify(json));
  const type = json === undefined ? (answer.type ?? 'text/html') : 'application/json';

  response.statusCode = status;
  if (body instanceof Readable || body.length) {
    response.setHeader('Content-Type', /^text\/[^;]+$/.test(type) ? `${type}; charset=utf-8` : type);
  }
  for (const [name, value] of Object.entries(headers)) {
    response.setHeader(name, typeof value === 'string' ? fill(value) : value.map(fill));
  }
  if (body instanceof Readable) {
    // The reader leaving is the usual end of a stream.
    await pipeline(body, response).catch(() => {});
  } else {
    response.end(body);
  }
}
