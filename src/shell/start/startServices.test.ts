import { Logger, Sentry } from '@/logging';
import { useAuthStore } from '@/member';
import { queryLayer } from '@/network';
import { featureFlags } from '@/platform/feature-flags';
import { splash } from '@/platform/splash';
import { Exponea, segment } from '@/reporting';
import { signIn } from '@/testing/services';

import { startServices } from './startServices';

it('starts all services but the broken ones, and waits for none', async () => {
  const log = jest.spyOn(Logger, 'error').mockImplementation();
  jest.spyOn(queryLayer, 'initialise').mockReturnValue(new Promise(() => {}));
  jest.spyOn(Exponea, 'initialise').mockRejectedValue(new Error('no account'));
  jest.spyOn(Sentry, 'initialize').mockImplementation(() => {
    throw new Error('no native part');
  });
  const others = [jest.spyOn(splash, 'keep'), jest.spyOn(featureFlags, 'startStreaming'), jest.spyOn(segment, 'init')];

  startServices();
  others.forEach((service) => expect(service).toHaveBeenCalled());
  await Promise.resolve();
  expect(log.mock.calls.map(([, message]) => message)).toEqual([
    'Did not start: crash reporting',
    'Did not start: marketing',
  ]);

  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  signIn(null);
  expect(useAuthStore.getState().userIsVerified).toBe(false);
});
