import { waitFor } from '@testing-library/react-native';

import { promisesRun } from '@/testing/promisesRun';

import { createSegmentClient } from './segmentClient';
import type { AnalyticsEvent, Step } from './types';

// Loaded before the client, which looks for its side on the phone at once.
jest.mock('react-native-get-random-values', () => {
  const { NativeModules } = jest.requireActual('react-native');
  NativeModules.Sovran = { addListener: () => {}, removeListeners: () => {} };
  NativeModules.AnalyticsReactNative = { getContextInfo: async () => ({ appVersion: '1.0.0' }) };
});
// Published in a form that the test runner can't read.
jest.mock('uuid', () => ({ v4: () => jest.requireActual('node:crypto').randomUUID() }));

const KEY = 'a-write-key';

/** What the analytics service's own address received. */
const uploaded: string[] = [];

beforeAll(() => {
  global.fetch = jest.fn(async (address: RequestInfo | URL, options?: RequestInit) => {
    if (String(address).includes('/settings')) {
      return Response.json({ integrations: { 'Segment.io': { apiKey: KEY } } });
    }
    const { batch } = JSON.parse(String(options?.body)) as { batch: { event?: string; name?: string }[] };
    uploaded.push(...batch.map(({ event, name }) => event ?? name ?? ''));
    return Response.json({});
  });
});

let client: ReturnType<typeof createSegmentClient>;
afterAll(() => client.cleanup());

it('takes every event through our steps, in order, and to those who may have it', async () => {
  let release = () => {};
  const asked = new Promise<void>((resolve) => (release = resolve));
  const stored = new Map<string, unknown>();
  const waiting: AnalyticsEvent[] = [];
  const delivered: AnalyticsEvent[] = [];
  const name: Step = (event, { traits }) =>
    event.type === 'identify' ? event : { ...event, properties: { ...event.properties, seenBy: traits?.userState } };

  client = createSegmentClient({
    writeKey: KEY,
    isTalkative: false,
    storage: { get: async (key) => stored.get(key), set: async (key, value) => void stored.set(key, value) },
    firstStep: async (event) => {
      waiting.push(event);
      await asked;
      return event;
    },
    steps: [name],
    mayUpload: (event) => event.type !== 'track' || event.event !== 'Secret',
    destinations: [
      { key: 'Broken', takes: () => true, deliver: () => Promise.reject(new Error('no network')) },
      { key: 'Own', takes: (event) => event.type === 'track', deliver: (event) => delivered.push(event) },
    ],
  });
  void client.identify('ada', { userState: 'Verified' });
  void client.track('Perk Accessed', { perkId: 'p1' });
  void client.track('Secret');
  void client.track('Last');
  const namesOf = (events: AnalyticsEvent[]) => events.map((event) => (event.type === 'track' ? event.event : ''));
  const all = expect.arrayContaining(['Application Opened', 'Perk Accessed', 'Secret', 'Last']);
  await waitFor(() => expect(waiting).not.toEqual([])); // and the others behind it
  await promisesRun();
  expect(delivered).toEqual([]);

  release();
  await waitFor(() => expect(namesOf(delivered)).toEqual(all));
  await waitFor(async () => {
    await client.flush();
    expect(uploaded).toContain('Last');
  });
  expect(delivered.find((event) => event.type === 'track' && event.event === 'Perk Accessed')).toMatchObject({
    properties: { perkId: 'p1', seenBy: 'Verified' },
  });
  expect(uploaded).toContain('Perk Accessed');
  expect(uploaded).not.toContain('Secret');
});
