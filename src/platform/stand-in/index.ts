import { localService } from '@/config';

import type { CallRecord, StandInState } from './types';

export type { CallRecord, StandInState };

/**
 * What the stand-ins of phone facilities and outside SDKs share in a browser: they tell the local services' log what
 * was asked of them, and the control page steers them. In unit tests the same happens in memory.
 */
const control = localService('control');
const isConnected = typeof EventSource !== 'undefined';

let state: StandInState = {
  flags: {},
  device: {
    consent: null,
    tracking: 'undetermined',
    push: 'undetermined',
    pushToken: 'fcm-token-1',
    photos: 'granted',
    camera: 'granted',
    review: true,
    update: 'none',
    clipboard: 'works',
    opener: 'works',
    launchLink: null,
    marketing: { configured: true, blocks: {} },
  },
};

let isKnown = false;

const stateListeners = new Set<(state: StandInState) => void>();
const happeningListeners = new Map<string, Set<(body: unknown) => void>>();

/** All calls recorded by this process, for unit tests. */
export const recorded: CallRecord[] = [];

export function record(service: string, call: string, args: unknown = null) {
  if (!isConnected) {
    recorded.push({ service, call, args });
    return;
  }
  const body = JSON.stringify({ service, call, args });
  // The log is a help for people: the app goes on without it.
  fetch(`${control}/record`, { method: 'POST', body, keepalive: body.length < 60_000 }).catch(() => {});
}

/** Changes how the stand-ins behave: the control page does it in a browser, tests do it themselves. */
export function steer(change: { flags?: StandInState['flags']; device?: Partial<StandInState['device']> }) {
  state = { flags: { ...state.flags, ...change.flags }, device: { ...state.device, ...change.device } };
  isKnown = true;
  stateListeners.forEach((listener) => listener(state));
}

/** Something that comes from outside while the app runs, such as a link or an opened push. */
export function happen(what: string, body: unknown) {
  happeningListeners.get(what)?.forEach((listener) => listener(body));
}

let connection: Promise<void> | undefined;

function connect() {
  connection ??= isConnected
    ? fetch(`${control}/state`)
        .then(async (answer) => {
          steer(await answer.json());
          const stream = new EventSource(`${control}/stream`);
          stream.addEventListener('state', (event) => steer(JSON.parse(event.data)));
          stream.addEventListener('fire', (event) => {
            const { what, body } = JSON.parse(event.data);
            happen(what, body);
          });
        })
        .catch(() => {
          connection = undefined; // asked again at the next use
        })
    : Promise.resolve();
  return connection;
}

export async function standInState() {
  await connect();
  return state;
}

/** Calls the listener with the state, once it's known and at each change; gives the function that ends this. */
export function onStandInState(listener: (state: StandInState) => void) {
  void connect();
  stateListeners.add(listener);
  if (isKnown) listener(state);
  return () => void stateListeners.delete(listener);
}

export function onHappening(what: string, listener: (body: unknown) => void) {
  void connect();
  const listeners = happeningListeners.get(what) ?? new Set();
  happeningListeners.set(what, listeners.add(listener));
  return () => void listeners.delete(listener);
}
