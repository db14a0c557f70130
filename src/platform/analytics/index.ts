import { record } from '@/platform/stand-in';

import type { AnalyticsEvent, CreateAnalyticsClient, UserInfo } from './types';

export type * from './types';

const describe = (event: AnalyticsEvent) => {
  if (event.type === 'identify') return { call: 'identify', args: { userId: event.userId, traits: event.traits } };
  return { call: `${event.type} ${event.type === 'track' ? event.event : event.name}`, args: event.properties };
};

export const createAnalyticsClient: CreateAnalyticsClient = ({ firstStep, steps, mayUpload, destinations }) => {
  let user: UserInfo = {};

  async function process(taken: AnalyticsEvent) {
    let event = taken;
    for (const step of [firstStep, ...steps]) event = await step(event, user);

    const { call, args } = describe(event);
    if (mayUpload(event)) record('segment', call, args);
    for (const destination of destinations) {
      if (!destination.takes(event)) continue;
      record(destination.key, call, args);
      void Promise.resolve(event)
        .then(destination.deliver)
        .catch(() => {});
    }
  }

  return {
    track: async (event, properties) => void process({ type: 'track', event, properties }),
    screen: async (name, properties) => void process({ type: 'screen', name, properties }),
    identify: async (userId, traits) => {
      user = { ...user, ...(userId && { userId }), traits: { ...user.traits, ...traits } };
      void process({ type: 'identify', userId, traits });
    },
    setUser: async (now) => {
      user = now;
    },
    reset: async () => {
      user = {};
      record('segment', 'reset');
    },
  };
};
