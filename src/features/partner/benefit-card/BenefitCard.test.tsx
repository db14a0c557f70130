/*
 * Runs an open benefit card against prepared answers and checks what it shows, asks for, reports,
 * announces and hands to the device. Card joins the hook that gets the access to the component
 * that draws it. A test renders it through open or renderScreen, acts on it with turn and press,
 * and then reads the outcome from the screen, the spies and the records. Those outlive a test, so
 * much of them is reset before each one.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { router } from 'expo-router';
import { AccessibilityInfo } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { aSecondLater } from '@/testing/aSecondLater';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, requests, sent, signIn, uuid } from '@/testing/services';
import { hrefToPath } from '@/links';
import { useAppStatsStore } from '@/logging';
import { useAuthStore, useGetMemberAccount } from '@/member';
import { appState } from '@/platform/app-state';
import { recorded, steer } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { useGrantedStore } from '../access/lastGranted';
import { useOpenBenefit } from '../access/useOpenBenefit';
import { BenefitCard } from './BenefitCard';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
jest.spyOn(appState, 'current').mockReturnValue('active');
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');

/**
 * Answers are keyed by method and path. The "shoes" in this one is the subdomain that Card gives
 * its benefit, and the id in the next is that of the same benefit.
 */
const ACCESS = 'POST perks/access/shoes/online';
const DETAILS = `GET market/GB/benefits/${uuid('e', 1)}/access-details`;
const ACTIONS = 'GET cms/api/custom-benefit-actions';
const OFFER = 'POST perks/app/v6.0/offers/access';
const ACCOUNT = 'GET account/account/member';
/**
 * The tests that press "Get a new code" add a canReissueOn that lies in the past.
 */
const code = { perkType: 3, code: 'C-1', url: 'https://shop.quorvex.localhost/a', canReissue: true };
const world = {
  [DETAILS]: {
    additionalInfo: 'One each at {host}',
    instructions: 'Ask at {host}',
    positiveKeyTerms: ['On sale items too'],
    negativeKeyTerms: ['Not on gift cards'],
  },
  [ACTIONS]: { docs: [] },
  [ACCESS]: code,
  [ACCOUNT]: { id: 'id-ada', state: 'Registered' },
};
/**
 * Never settles, so whatever asks for it waits until its own time limit.
 */
const silence = () => new Promise<never>(() => {});

interface Props {
  isExpanded?: boolean;
  /** What the benefit has beside the usual. */
  fields?: object;
}

/**
 * The hook runs for a closed card too, as hooks can't be called conditionally. Only the missing
 * `opened` tells BenefitCard that it's closed, so a test can close and open it without unmounting
 * anything.
 */
function Card({ isExpanded = true, fields }: Props) {
  const benefit = aBenefit(1, { content: { subdomain: 'shoes' }, ...fields });
  const { id, partnerId, type, channel } = benefit;
  const open = isExpanded ? { benefitId: id, benefit } : { benefitId: '', benefit: undefined };
  const opened = useOpenBenefit({ ...open, partnerId, isShown: isExpanded });
  return (
    <BenefitCard
      {...{ id, partnerId, type, channel }}
      title="Shoes"
      benefitImage=""
      tags={[{ text: '9 days', backgroundColor: 'white' }]}
      saveable={undefined}
      host="Harbour & Sons"
      opened={isExpanded ? opened : undefined}
      onPress={() => {}}
      onTermsAndConditionsPress={() => {}}
    />
  );
}

/**
 * A test's answers replace the usual ones key by key. The rest is spread last, so an explicit
 * `member: undefined` wins over "ada" and nobody is signed in. In these tests `held` is the number
 * of requests that are still without an answer at that point.
 */
const open = (answers: World['answers'] = {}, { fields, ...more }: Omit<World, 'answers'> & Props = {}) =>
  renderScreen(<Card fields={fields} />, { answers: { ...world, ...answers }, member: 'ada', ...more });

/**
 * The new fields replace those from before, they aren't merged: a test that opened an offer must
 * pass its type again, or the card would turn into another kind of benefit.
 */
async function turn(isExpanded: boolean, fields?: object) {
  screen.rerender(<Card isExpanded={isExpanded} fields={fields} />);
  await settle();
}

/**
 * The event climbs from the text to the nearest handler, so buttons are found by what they say. It
 * throws if no text matches, or more than one.
 */
async function press(text: string, held = 0) {
  fireEvent.press(screen.getByText(text));
  await settle(held);
}

/** Whether each request for access asked for another code. */
const asked = () => sent.filter(({ url }) => url?.includes('/access/')).map(({ data }) => JSON.parse(data).forceNew);
/** All that the card says, in its order. */
const texts = () =>
  screen
    .getAllByText(/./)
    .map(({ props }) => [props.children].flat().join(''))
    .join(' ');
const events = () => trackEvent.mock.calls.map(([{ eventName }]) => eventName);
const calls = (service: string) => recorded.filter((record) => record.service === service).map(({ args }) => args);

beforeEach(() => {
  useAuthStore.setState({ userIsVerified: true, userRegion: 'GB', userLocale: 'en-GB' });
  // `true` replaces the state. Merging an empty object would leave the codes of earlier tests
  // there, and a failing request could then show one of them.
  useGrantedStore.setState({}, true);
  useAppStatsStore.setState({ timesUserOpenedApp: 3, numberOfPerksTriggered: 0, timesStoreReviewShown: 0 });
  steer({ device: { clipboard: 'works', opener: 'works' } });
  push.mockClear();
  trackEvent.mockClear();
  // Emptied in place, because the array is shared with the module that fills it.
  recorded.splice(0);
});
// Done here and not at the end of the tests that change them, so that a failing test doesn't leave
// the next ones offline or with a stopped clock.
afterEach(() => {
  onlineManager.setOnline(true);
  jest.useRealTimers();
});

it('asks for the code when it opens, drops it when it closes, and reports each reveal once', async () => {
  await open();
  expect(texts()).toMatch(
    /^Online .* One each at Harbour & Sons C-1 Copy Ask at Harbour & Sons On sale items too Not on gift cards/,
  );
  // The exact list, so an event that is sent twice fails the test as well as one that is missing.
  expect(events()).toEqual(['Perk Accessed', 'Perk Viewed', 'Perk Revealed']);
  expect(useAppStatsStore.getState().numberOfPerksTriggered).toBe(1);

  await turn(false);
  // Nothing that can't be seen may take the focus.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  expect(asked()).toEqual([false]);
  await turn(true);
  expect(asked()).toEqual([false, false]);
  // Three events for each of two reveals. Closing the card adds none.
  expect(events()).toHaveLength(6);

  // Two openings bring no request for a store review, the third does. The count of triggered perks
  // starts at 0 before each test and is 1 after the first opening.
  expect(calls('store review')).toEqual([]);
  await turn(false);
  await turn(true);
  expect(calls('store review')).not.toEqual([]); // whoever comes a third time likes the app
});

it('waits for the member to sign in and to prove their status, and goes on by itself', async () => {
  useAuthStore.setState({ userIsVerified: false });
  await open({}, { member: undefined });
  await press('Start saving with Quorvex');
  expect(push).toHaveBeenCalledWith({ pathname: '/login', params: {} });
  expect(asked()).toEqual([]);
  // As push is mocked, the login screen never comes up; this does what it would have led to. The
  // card then gets only as far as the next hurdle, the status, and still asks for no code.
  await act(async () => signIn('ada'));
  await settle();
  expect(screen.getByText('Verify your account')).toBeTruthy();
  expect(asked()).toEqual([]);
  await act(async () => useAuthStore.setState({ userIsVerified: true }));
  await settle();
  expect(screen.getByText('C-1')).toBeTruthy();
});

/** The app knows the account before any card opens. */
function CardOfMember() {
  useGetMemberAccount();
  return <Card />;
}

// Each row has the state of the account, the answer to the request for access, the text to be
// seen, the button and where it leads. In the first two the member isn't verified, and the state
// decides between verify and reverify. In the others the answer itself turns a verified member
// away.
it.each([
  ['a member who has never proved their status', 'Registered', {}, '', 'Verify your account', '/verify?action=verify'],
  ['one whose status has ended', 'Expired', {}, '', 'Verify your account', '/verify?action=reverify'],
  [
    'one who may not have this offer',
    'Verified',
    { restricted: true, restriction: 8 },
    'Restricted account This discount isn’t available to you because your account is restricted.',
    'Discover more offers with Quorvex',
    '/',
  ],
  [
    'one of the wrong institution',
    'Verified',
    { ineligible: true, perkMinimumInstitution: 4, institutionName: 'Hill School' },
    'Not available for your institution Sorry, this discount isn’t available because your institution (Hill School)',
    'Contact support',
    expect.stringMatching(/^\/webview\/.*support/),
  ],
])('leads %s on, and keeps the way back to the offer', async (_, state, answer, reason, button, path) => {
  useAuthStore.setState({ userIsVerified: state === 'Verified' });
  const answers = { [ACCOUNT]: { id: 'id-ada', state }, [ACCESS]: answer };
  await renderScreen(<CardOfMember />, { answers: { ...world, ...answers }, member: 'ada' });
  expect(texts()).toContain(reason);
  await press(button);
  // Hrefs may be objects, as for the login above, so they are compared as paths. A second push
  // would fail here too.
  expect(push.mock.calls.map(([href]) => hrefToPath(href))).toEqual([path]);
});

describe('"Try again"', () => {
  // A number given as an answer is the HTTP status of a failure, here found again in the message;
  // an object is the body of a success.
  it.each([
    ['keeps the member’s code after a refusal', 500, '[4.PERK_ACCESS_ERROR.500]', false],
    ['asks for another one after an answer that isn’t one', { code: 5 }, '[4.PERK_ACCESS_ERROR.UNKNOWN]', true],
    ['asks for another one when there was none', { ...code, code: '' }, '[5.PERK_ACCESS_FAILURE.OUT_OF_CODES.3]', true],
  ])('%s', async (_, answer, shown, forceNew) => {
    // One answer for each request: the first for the opening, the second for "Try again".
    const answers = [answer, code];
    await open({ [ACCESS]: () => answers.shift()! });
    expect(screen.getByText(shown)).toBeTruthy();
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    expect(asked()).toEqual([false, forceNew]);
  });

  it('asks for the account that couldn’t be had', async () => {
    useAuthStore.setState({ userIsVerified: false });
    // Read anew at each request, so assigning to it changes what the next try gets. The store says
    // "not verified" throughout the setup; the account with the state "Verified" is enough to go
    // on.
    let account: number | object = 503;
    await open({ [ACCOUNT]: () => account });
    expect(screen.getByText('[1.MISSING_DATA]')).toBeTruthy();
    account = { id: 'id-ada', state: 'Verified' };
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
  });

  it('looks for the details that are missing, and says each time that there are none', async () => {
    // Not cleared before each test, and the exact list below must not hold what earlier tests
    // announced.
    announce.mockClear();
    let details: number | object = 404;
    await open({ [DETAILS]: () => details });
    expect(screen.getByText('[1.MISSING_DATA]')).toBeTruthy();
    await press('Try again');
    // The same words twice: a try that ends in the same problem has to be heard again, though the
    // text on the screen is no different.
    expect(announce.mock.calls).toEqual([['There’s a small problem'], ['There’s a small problem']]);
    details = {};
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    // Two more tries for the details, yet a single request for access. `asked` looks for
    // "/access/", which is in the path of a perk, but neither in "/access-details" nor in that of
    // an offer.
    expect(asked()).toEqual([false]);
  });
});

// Details that fail with 500 don't hold back the code, unlike the 404 in the test before.
it.each([
  ['an editors’ service that is silent', { [ACTIONS]: silence }, 1],
  ['one that fails', { [ACTIONS]: 500 }, 0],
  ['details that can’t be had', { [DETAILS]: 500 }, 0],
])('shows the code in spite of %s', async (_, answers, held) => {
  await open(answers, { held });
  expect(screen.getByText('C-1')).toBeTruthy();
});

it('puts texts that come late where they don’t push the button away', async () => {
  // Takes the promise's resolver out, so that the test decides when the answer comes.
  let arrive = (_: object) => {};
  await open({ [DETAILS]: () => new Promise<object>((resolve) => (arrive = resolve)) }, { held: 1 });
  await screen.findByText('C-1');
  arrive({ additionalInfo: 'One each' });
  await settle();
  // What is drawn further down comes later in the tree. BenefitAction fixes the place of this text
  // at its first render, when there was none yet, so it has to stay below the button.
  const page = JSON.stringify(screen.toJSON());
  expect(page.indexOf('One each')).toBeGreaterThan(page.indexOf('Copy'));
});

it('says so when nobody answers, and shows what comes after another try', async () => {
  // The clock also runs on with real time, so waiting for promises still works, while the 15
  // seconds can be skipped.
  jest.useFakeTimers({ advanceTimers: true });
  let arrive = (_: object) => {};
  await open({ [ACCESS]: () => new Promise<object>((resolve) => (arrive = resolve)) }, { held: 1 });
  expect(screen.getByTestId('activity-indicator')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  // Two are open now: the first request never got its answer. `arrive` has been reassigned and
  // belongs to the second, so one is still left after it.
  await press('Try again', 2);
  expect(screen.getByTestId('activity-indicator')).toBeTruthy();
  arrive(code);
  await settle(1);
  expect(screen.getByText('C-1')).toBeTruthy();
  expect(asked()).toEqual([false, false]); // the member may have a code already
});

it.each([
  ['perk', ACCESS],
  ['offer', OFFER],
])(
  'asks anew for the %s that failed when its card opens again, without waiting for a connection',
  async (type, ask) => {
    // Holds the fields of a perk and of an offer, so both rows can use it.
    const answers = [503, { ...code, offerType: 1, result: 1 }];
    await open({ [ask]: () => answers.shift()! }, { fields: { type } });
    expect(screen.getByText('Try again')).toBeTruthy();
    await turn(false, { type });
    // By default React Query pauses requests while it believes the phone is offline. The prepared
    // answer is still there, so the code appears only if the card asks regardless.
    onlineManager.setOnline(false);
    await turn(true, { type });
    expect(screen.getByText('C-1')).toBeTruthy();
  },
);

describe('what the member has seen', () => {
  const noConnection = () => Promise.reject(new AxiosError('Network Error'));

  // No answer and a 503 bring back the code seen before. A 403 is a decision about this member,
  // and an end date in the past rules the code out even without a connection.
  it.each<[string, object, () => object | number, string]>([
    ['there again without a connection', {}, noConnection, 'C-1'],
    ['there again while the service is down', { type: 'offer' }, () => 503, 'C-1'],
    ['not there after a refusal', {}, () => 403, '[4.PERK_ACCESS_ERROR.403]'],
    ['not there once the offer has ended', { endDate: '2026-01-01' }, noConnection, 'This offer has expired'],
  ])('is %s', async (_, fields, fail, shown) => {
    // Functions, so that the rejected promise arises only when it's asked for, with somebody there
    // to handle it.
    const answers: (() => object | number)[] = [() => ({ ...code, offerType: 1, result: 1 }), fail];
    const answer = () => answers.shift()!();
    // The offer must still run at the first opening, or there would be no code to keep; the end
    // date comes with the second.
    const usual = { ...fields, endDate: undefined };
    await open({ [ACCESS]: answer, [OFFER]: answer }, { fields: usual });
    expect(screen.getByText('C-1')).toBeTruthy();
    await turn(false, usual);
    await turn(true, fields);
    expect(screen.getByText(shown)).toBeTruthy();
    // Showing the kept code isn't another access, so the second opening reports none.
    expect(events().filter((event) => event === 'Perk Accessed')).toHaveLength(1);
  });

  it('is there again on the next visit when nobody answers, but not in another region', async () => {
    await open();
    screen.unmount();
    jest.useFakeTimers({ advanceTimers: true });
    await open({ [ACCESS]: silence }, { held: 1 });
    // The kept code outlives the unmounted card, but isn't shown while an answer may still come,
    // only after the 15 seconds.
    expect(screen.queryByText('C-1')).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    expect(screen.getByText('C-1')).toBeTruthy();
    await act(async () => useAuthStore.setState({ userRegion: 'IE' }));
    await settle(2);
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    expect(screen.queryByText('C-1')).toBeNull();
  });

  it('is there again when another code can’t be had, which the card says', async () => {
    const answers = [{ ...code, canReissueOn: '2026-01-01T00:00:00Z' }, 503];
    await open({ [ACCESS]: () => answers.shift()! });
    await press('Get a new code');
    // Checks the order too: the old code, then the problem, then the button to ask once more.
    expect(texts()).toMatch(/C-1 Copy.*There’s a small problem.*Get a new code/);
  });
});

it('tells whoever can’t see it what came and what a press did', async () => {
  // Takes the calls out as it reads them, so each use gives only what was announced since the
  // last. The first one drops what other tests left.
  const heard = () => announce.mock.calls.splice(0).flat();
  heard();
  const answers = [503, code];
  await open({ [ACCESS]: () => answers.shift()! });
  expect(heard()).toEqual(['There’s a small problem']);
  await press('Try again');
  expect(heard()).toEqual(['C-1']);
  await press('Copy');
  expect(heard()).toEqual(['Copied']);
  steer({ device: { clipboard: 'fails' } });
  // Button has a throttleWait, which this one leaves at its default, so a second press needs some
  // time in between.
  aSecondLater();
  await press('Copy');
  expect(heard()).toEqual(['Try again now or later']);
});

it('copies the code as it is and then opens the shop', async () => {
  // Mixed letters would reveal any change of case on the way to the clipboard. Codes for a till
  // are shown in capitals, as the tests further down expect.
  await open({ [ACCESS]: { ...code, code: 'Ab-1' } });
  await press('Copy');
  expect(calls('clipboard')).toEqual([{ text: 'Ab-1' }]);
  expect(calls('opener')).toEqual([{ address: 'https://shop.quorvex.localhost/a?auth=…' }]);
});

// The number tells how often the opener was called: 0 when copying fails, since copyAndOpen
// returns before it, and 1 when the opener itself refuses.
it.each([
  ['the clipboard', { clipboard: 'fails' } as const, 0],
  ['the browser', { opener: 'fails' } as const, 1],
])('asks to try again when %s refuses, and then opens the shop', async (_, device, timesOpened) => {
  await open();
  steer({ device });
  await press('Copy');
  expect(screen.getByText('Try again now or later')).toBeTruthy();
  expect(calls('opener')).toHaveLength(timesOpened);
  expect(JSON.stringify(calls('crash reporting'))).not.toContain('auth=token');
  // The button shows its failure for 750 ms and takes no presses until then; findByText waits up
  // to a second by default.
  await screen.findByText('Copy');
  steer({ device: { clipboard: 'works', opener: 'works' } });
  aSecondLater();
  await press('Copy');
  expect(calls('opener')).toHaveLength(timesOpened + 1);
});

describe('another code', () => {
  let number: number;
  // Counts the requests: the first gets C-1, the second C-2. The code on the screen thus tells
  // which answer it came from.
  const next = () => ({
    ...code,
    code: `C-${number++}`,
    codeDisplayType: 1,
    canReissueOn: '2026-01-01T00:00:00Z',
    offerType: 1,
    result: 1,
  });
  beforeEach(() => (number = 1));

  it.each([
    ['online', ACCESS],
    ['instore', ACCESS.replace('online', 'in-store')],
  ])('(%s) takes the place of the first when the member asks for it', async (channel, ask) => {
    await open({ [ask]: next }, { fields: { channel } });
    await press('Get a new code');
    expect(screen.getByTestId('benefit-code')).toHaveTextContent('C-2');
    expect(asked()).toEqual([false, true]);
  });

  it.each([
    ['perk', { subdomain: 'shoes', forceNew: false }],
    ['offer', { OfferId: uuid('e', 1) }],
  ])('(%s) belongs to one member, region and language', async (type, wish) => {
    // The path of the details holds the region, so Ireland needs an answer of its own. It holds no
    // language, so the last change needs none.
    const inIreland = DETAILS.replace('GB', 'IE');
    await open({ [ACCESS]: next, [OFFER]: next, [inIreland]: {} }, { fields: { type } });
    // Applied one after the other and never undone: at the end it's ben, in Ireland, with ga-IE.
    // With the first opening that makes four requests, hence C-4.
    const changes = [
      () => signIn('ben'),
      () => useAuthStore.setState({ userRegion: 'IE' }),
      () => useAuthStore.setState({ userLocale: 'ga-IE' }),
    ];
    for (const change of changes) {
      await act(async () => change());
      await settle();
    }
    expect(screen.getByTestId('benefit-code')).toHaveTextContent('C-4');
    const asking = sent.filter(({ method }) => method === 'post');
    // The first two rows are alike, as another member changes neither region nor language. Only
    // their number shows that the code was asked for again.
    expect(
      asking.map(({ headers, data }) => [headers['QX-Region'], headers['Accept-Language'], JSON.parse(data)]),
    ).toEqual([
      ['GB', 'en-GB', wish],
      ['GB', 'en-GB', wish],
      ['IE', 'en-GB', wish],
      ['IE', 'ga-IE', wish],
    ]);
    expect(asking.every(({ headers }) => headers.Authorization === 'Bearer token')).toBe(true);
  });
});

it.each([
  ['shoes', 'leads to a screen of the app', 1],
  ['hats', 'leaves other shops to the browser', 0],
])('an editors’ action for %s %s', async (subdomain, _, screens) => {
  // Where the mocked fetch says the shop's link ends up: a page of the app's own site, which
  // becomes the path /lists/shoes without region and language.
  const landing = `${WEB_BASE_URL}/GB/en-GB/lists/shoes`;
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 200, url: landing, headers: new Headers() } as Response);
  // The benefit's subdomain is "shoes", so an action for "hats" doesn't apply. The entry with null
  // must not match or break the search.
  await open({
    [ACTIONS]: { docs: [{ actions: [{ subdomain: null }, { subdomain, action: 'open-in-app' }] }] },
    [ACCESS]: { perkType: 2, url: 'https://shop.example/a' },
  });
  await press('Activate discount');
  expect(push.mock.calls).toEqual(Array(screens).fill(['/lists/shoes']));
  // Either a screen or the browser, never both: 1 screen leaves 0 calls of the opener, and 0
  // screens leave 1.
  expect(calls('opener')).toHaveLength(1 - screens);
});

it.each([
  ['a perk’s code', {}, { codeDisplayType: 1, code: 'till-1' }, 'TILL-1'],
  ['an offer’s code', { type: 'offer' }, { offerType: 3, result: 1, code: 'till-1' }, 'TILL-1'],
  [
    'a picture of one',
    {},
    { codeDisplayType: 2, code: 'till-1', codeImageUrl: 'https://shop.example/a.png' },
    /"uri":"https:..shop.example.a.png".*"contentFit":"contain"|"contentFit":"contain".*a.png/, // a till needs all of it
  ],
  ['no code', { type: 'offer' }, { offerType: 2, result: 1 }, 'In store'],
])('for a shop in town there is %s, and the identity card', async (_, fields, answer, shown) => {
  await open(
    { [ACCESS.replace('online', 'in-store')]: answer, [OFFER]: answer },
    { fields: { channel: 'instore', ...fields } },
  );
  // Searches the whole tree, as a picture's address and fit are props and not text. The pattern
  // allows both orders of the two.
  expect(JSON.stringify(screen.toJSON())).toMatch(shown);
  await press('Show Quorvex iD');
  expect(push).toHaveBeenLastCalledWith('/id-card-modal');
});

it('a till can take the code by hand until its picture is there', async () => {
  const picture = { codeDisplayType: 2, code: 'till-1', codeImageUrl: 'https://shop.example/a.png' };
  await open({ [ACCESS.replace('online', 'in-store')]: picture }, { fields: { channel: 'instore' } });
  expect(screen.getByText('TILL-1')).toBeTruthy();
  // No picture loads in a test, so the event is sent by hand. The label keeps the code as it was
  // given, while the text to type is in capitals.
  fireEvent(screen.getByLabelText('till-1'), 'load', { nativeEvent: {} });
  expect(screen.queryByText('TILL-1')).toBeNull();
});

it('an offer that has ended says so, and gives no code', async () => {
  await open(
    { [OFFER]: { offerType: 1, result: 1, code: 'C-1' } },
    { fields: { type: 'offer', endDate: '2026-01-01' } },
  );
  expect(texts()).toContain('This offer has expired Sorry, you’ve missed this Harbour & Sons offer.');
  // The prepared answer holds a valid code, so a card that asked in spite of the end date would be
  // found out.
  expect(requests).not.toContain(OFFER);
});
