import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Services } from '../server/createServices';
import { flagsByDefault } from '../server/flags';
import type { RawCall } from '../server/readRequest';
import type { Answer } from '../server/route';
import { startState } from '../server/startState';
import { manySaved } from '../world';
import { changeState } from './changeState';
import { createStream } from './createStream';
import { readFault } from './readFault';
import { readRecord } from './readRecord';

const pageFile = (name: string, type: string) => (): Answer => ({
  type,
  body: readFileSync(join(__dirname, 'page', name)),
});

const HAPPENINGS = ['link', 'attribution', 'install', 'push', 'inapp', 'block', 'appstate'];

/** The addresses by which people, tests and the app's stand-ins steer the services and look into them. */
export function createControl({ state, log, faults }: Services) {
  const stream = createStream();

  const answers: Record<string, (call: RawCall, fill: (text: string) => string) => Answer> = {
    'GET /': pageFile('index.html', 'text/html'),
    'GET /page.css': pageFile('page.css', 'text/css'),
    'GET /page.js': pageFile('page.js', 'text/javascript'),

    'GET /log': ({ query }) => {
      const match = query.get('match') ?? '';
      const kind = query.get('kind');
      const after = Number(query.get('after') ?? 0);
      const entries = log
        .list()
        .filter((entry) => entry.n > after && entry.what.includes(match) && (!kind || entry.kind === kind));
      // As text, since whatever looks like a mark in here was sent that way.
      return { type: 'application/json', body: JSON.stringify(entries) };
    },
    'DELETE /log': () => {
      log.clear();
      return { json: {} };
    },

    'GET /fault': () => ({
      json: faults.list().map((fault) => ({ ...fault, times: fault.times === Infinity ? 'all' : fault.times })),
    }),
    'POST /fault': (call) => {
      faults.add(readFault(call));
      return { json: {} };
    },
    'DELETE /fault': () => {
      faults.clear();
      return { json: {} };
    },

    'GET /state': () => ({ json: state }),
    'PATCH /state': ({ bytes }, fill) => {
      stream.send('state', changeState(state, JSON.parse(bytes.toString())), fill);
      return { json: state };
    },
    // The app shows it when it asks for the list again.
    'POST /saved': ({ query }) => {
      const member = state.members[query.get('member') ?? 'ada'];
      const count = Number(query.get('count'));
      if (!member || !(count >= 0 && count < 10_000)) throw new RangeError('A "member" and a "count" are needed.');
      member.saved = manySaved(count);
      return { json: state };
    },
    'POST /reset': ({ query }, fill) => {
      Object.assign(state, startState(), query.get('flags') === 'off' && { flags: flagsByDefault() });
      faults.clear();
      stream.send('state', state, fill);
      return { json: state };
    },

    'POST /record': ({ bytes }) => {
      const record = readRecord(JSON.parse(bytes.toString()));
      log.addRecord(record);
      return record.mistake ? { status: 400, type: 'text/plain', body: record.mistake } : { json: {} };
    },
    // What changed between an app's first look at the state and this moment would be lost, so it gets all of it.
    'GET /stream': (_, fill) => ({ type: 'text/event-stream', body: stream.open('state', state, fill) }),
  };

  for (const what of HAPPENINGS) {
    answers[`POST /fire/${what}`] = ({ bytes }, fill) => ({
      json: { reached: stream.send('fire', { what, body: JSON.parse(bytes.toString() || 'null') }, fill) },
    });
  }

  return async (call: RawCall, fill: (text: string) => string): Promise<Answer> => {
    const answer = answers[`${call.method} ${call.path}`];
    if (!answer) return { status: 404, type: 'text/plain', body: `Nothing is served at ${call.what}.` };
    try {
      return answer(call, fill);
    } catch (error) {
      // Unreadable JSON, an unknown field or a value out of range: the sentence says which.
      if (!(error instanceof SyntaxError || error instanceof RangeError)) throw error;
      return { status: 400, type: 'text/plain', body: error.message };
    }
  };
}
