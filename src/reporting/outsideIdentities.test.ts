import { attribution } from '@/platform/attribution';
import { marketing } from '@/platform/marketing';
import { sessionReplay } from '@/platform/session-replay';
import { recorded } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';

import { defaultConsentStatuses } from './consent/consentStatuses';
import { usePrivacyStore } from './consent/privacyStore';
import { Exponea } from './marketing/exponea';
import { useSystemStore } from './marketing/systemStore';
import { followConsent, forgetAtServices, identifyToServices } from './outsideIdentities';
import { appsFlyer } from './sessions/appsFlyer';
import { uxCam } from './sessions/uxCam';

const MEMBER = '00112233-4455-6677-8899-aabbccddeeff';
const WEB_SAFE = 'MyIRAFVEd2aImaq7zN3u_w==';

const allow = (statuses: Partial<typeof defaultConsentStatuses>) =>
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, ...statuses });

/** What the services have been told since the last look. */
async function told() {
  await promisesRun();
  return recorded.splice(0).map(({ service, call, args }) => `${service}: ${call} ${JSON.stringify(args)}`);
}

const namesOf = (calls: string[]) => calls.map((call) => call.split(' {')[0]);

beforeAll(async () => {
  followConsent();
  await Exponea.initialise();
});
beforeEach(async () => {
  allow({});
  forgetAtServices();
  await told();
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['appsFlyer', 'attribution', 'attribution: setCustomerUserId {"id":""}'],
  ['uxCam', 'session replay', 'session replay: setUserIdentity {"id":""}'],
  ['bloomReach', 'marketing', 'marketing: stop null'],
] as const)('%s knows the member while they allow it, and nobody else does', async (service, name, farewell) => {
  identifyToServices(MEMBER);
  expect(namesOf(await told())).toEqual(['crash reporting: setUser']);

  allow({ [service]: true });
  const whoKnows = (await told()).filter((call) => call.includes(WEB_SAFE));
  expect(whoKnows).toEqual([expect.stringContaining(name)]);
  allow({});
  expect(await told()).toEqual([farewell]);
  allow({ [service]: true });
  expect((await told()).filter((call) => call.includes(WEB_SAFE))).toEqual(whoKnows);
});

it('what collects by itself stops as soon as the member withdraws their consent', async () => {
  allow({ uxCam: true, bloomReach: true, googleAnalyticsForFirebase: true });
  await told();
  void uxCam.initialize(); // still starts when the refusal comes
  allow({});
  expect(await told()).toEqual(
    expect.arrayContaining([
      'session replay: stop null',
      'marketing: stop null',
      'google analytics: setEnabled {"isEnabled":false}',
    ]),
  );
});

it('a member who leaves is forgotten, and a visitor who comes is told after that', async () => {
  allow({ appsFlyer: true, uxCam: true, bloomReach: true, googleAnalyticsForFirebase: true });
  identifyToServices(MEMBER);
  await told();
  forgetAtServices();
  expect(await told()).toEqual([
    'crash reporting: setUser null',
    'marketing: anonymizeCustomer null',
    'segment: reset null',
    'attribution: setCustomerUserId {"id":""}',
    'session replay: setUserIdentity {"id":""}',
    'google analytics: setUser {"properties":{}}',
  ]);
  identifyToServices(MEMBER);
  expect((await told()).filter((call) => call.includes(WEB_SAFE))).toHaveLength(4);
});

function fail() {
  throw new TypeError('Cannot read property of undefined');
}

it.each([
  ['missing', fail],
  ['silent', () => new Promise(() => {})],
])('the app goes on when the packages are %s', async (_, answer) => {
  jest.spyOn(console, 'error').mockImplementation();
  for (const port of [attribution, sessionReplay, marketing]) {
    for (const name of Object.keys(port)) {
      if (name !== 'ContentBlockPlaceholder') jest.spyOn(port, name as never).mockImplementation(answer as never);
    }
  }
  appsFlyer.onDeepLink(() => {});
  appsFlyer.onInstallConversionData(() => {});
  void appsFlyer.start();
  void uxCam.initialize();
  identifyToServices(MEMBER);
  allow({ appsFlyer: true, uxCam: true, bloomReach: true });
  uxCam.tagScreenName('Home');
  await promisesRun();
  expect(useSystemStore.getState().isExponeaConfigured).toBe(false);
  forgetAtServices();
  await promisesRun();
});
