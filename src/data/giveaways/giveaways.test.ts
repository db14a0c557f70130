import { act, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/member';

import { renderData } from '@/testing/renderData';
import { aPartner, sent, serve, signIn, uuid } from '@/testing/services';
import { calculateGiveawayAction } from './giveawayAccess';
import { useMemberScopedGiveawayEntryStore } from './giveawayEntryStore';
import { isTrackableGiveaway, mapGiveawayAccessResultToGiveawayProps } from './giveawayProps';
import { useGiveawayAccess } from './useGiveawayAccess';
import { usePostGiveawayEntry } from './giveaways';

const DAY = 86_400_000;
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

const giveaway = (endDate: string) => ({
  id: 'g1',
  partnerId: uuid('a', 1),
  headline: 'Win',
  checkBackHeader: 'You’re in',
  successfulHeader: 'You won',
  unsuccessfulHeader: 'Not this time',
  endDate,
});

it.each([
  ['open', 1, 'Pending', ['g0'], '01'],
  ['entered', 1, 'Pending', ['g0', 'g1'], '02'],
  ['won, after the end', -1, 'Successful', [], '03'],
  ['lost, before the end', 1, 'Unsuccessful', ['g1'], '04'],
  ['ended undecided', -1, 'Pending', ['g1'], '04'],
  ['without a status', 1, '', [], '1'],
])('a giveaway that is %s', (_, days, status, entries, code) => {
  const facts = {
    giveaway: { data: { giveaway: giveaway(inDays(days)), partner: null }, isLoading: false },
    giveawayStatus: { data: status, isLoading: false },
    user: { id: 'ada', isVerified: true },
    entries,
  };
  const codeFor = (changes: object) => calculateGiveawayAction({ ...facts, ...changes }).code;
  expect(codeFor({})).toBe(code);
  expect(codeFor({ user: { id: 'ada', isVerified: false } })).toBe('0');
  expect(codeFor({ giveaway: { data: undefined, isLoading: true } })).toBe('00');
  expect(codeFor({ giveawayStatus: { data: undefined, isLoading: true } })).toBe('00');
});

it('an end date that can’t be read never counts as past', () => {
  const data = { giveaway: giveaway('soon'), partner: null };
  const giveawayStatus = { data: 'Pending', isLoading: false };
  const user = { id: 'ada', isVerified: true };
  const action = calculateGiveawayAction({ giveaway: { data, isLoading: false }, giveawayStatus, user, entries: [] });
  expect(action.code).toBe('01');
});

const ENTRIES = 'content/competitions/g1/entries';

const openGiveaway = (giveawayId = 'g1') =>
  renderData(() => ({
    props: mapGiveawayAccessResultToGiveawayProps(useGiveawayAccess({ giveawayId })),
    enter: usePostGiveawayEntry(),
  }));
const renderGiveaway = (giveawayId?: string) => openGiveaway(giveawayId).result;

const services = (fields: object = {}) => ({
  'GET content/giveaways/g1': giveaway(inDays(1)),
  'GET market/GB/partners': [aPartner(1)],
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  [`GET ${ENTRIES}/id-ada`]: { status: 'Pending' },
  [`POST ${ENTRIES}`]: {},
  ...fields,
});

it.each([
  ['a visitor', null, {}, { type: 'unauthenticated', title: 'Win', code: '0', partnerDisplayName: 'Brand 1' }],
  ['a member', 'ada', {}, { type: 'not-entered', title: 'Win', id: 'g1' }],
  ['anybody, when it’s gone', null, { 'GET content/giveaways/g1': 404 }, { type: 'error', code: '1' }],
  [
    'a member, when it’s gone and the service thinks long about their entry',
    'ada',
    { 'GET content/giveaways/g1': 404, [`GET ${ENTRIES}/id-ada`]: () => new Promise<object>(() => {}) },
    { type: 'error', code: '1' },
  ],
  [
    'anybody, when its brand is gone',
    null,
    { [`GET market/GB/partners/${uuid('a', 1)}`]: 404 },
    { type: 'error', code: '1' },
  ],
  ['a member whose status can’t be had', 'ada', { [`GET ${ENTRIES}/id-ada`]: 404 }, { type: 'error', code: '1' }],
])('a giveaway for %s', async (_, name, fields, props) => {
  serve(services(fields));
  signIn(name);
  useAuthStore.setState({ userIsVerified: name !== null });
  const result = renderGiveaway();
  expect(result.current.props).toEqual({ type: 'loading' });
  await waitFor(() => expect(result.current.props).toMatchObject(props));
  expect(isTrackableGiveaway(result.current.props)).toBe(props.type === 'not-entered');
});

it('entering changes the state through the entries on the device', async () => {
  serve(services());
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  const result = renderGiveaway();
  await waitFor(() => expect(result.current.props.type).toBe('not-entered'));
  await act(async () => expect(await result.current.enter.mutateAsync({ giveawayId: 'g1' })).toBe(true));
  const { addGiveawayEntry, removeGiveawayEntry } = useMemberScopedGiveawayEntryStore.getState();
  act(() => ['g1', 'g1'].forEach(addGiveawayEntry));
  expect(result.current.props).toMatchObject({ type: 'entered', title: 'You’re in' });
  expect(useMemberScopedGiveawayEntryStore.getState().entries).toEqual(['g1']);
  act(() => removeGiveawayEntry('g1'));
  expect(result.current.props.type).toBe('not-entered');
});

it('a win is told to the member who won, not to the next one on the phone', async () => {
  serve(
    services({ [`GET ${ENTRIES}/id-ada`]: { status: 'Successful' }, [`GET ${ENTRIES}/id-ben`]: { status: 'Pending' } }),
  );
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  const result = renderGiveaway();
  await waitFor(() => expect(result.current.props.type).toBe('successful'));
  act(() => signIn('ben'));
  await waitFor(() => expect(result.current.props.type).toBe('not-entered'));
});

const HOUR = 3_600_000;

it.each([
  ['who watches it end', false, 'Pending', { status: 'Successful' }, ['not-entered', 'successful', 'successful']],
  ['who comes back later', true, 'Pending', { status: 'Successful' }, ['not-entered', 'loading', 'successful']],
  [
    'who comes while it’s undecided',
    true,
    'Pending',
    { status: 'Pending' },
    ['not-entered', 'loading', 'unsuccessful'],
  ],
  ['who can’t reach the service', true, 'Pending', 500, ['not-entered', 'loading', 'error']],
  ['who can’t, but has seen it', true, 'Successful', 500, ['successful', 'successful', 'successful']],
])('the result of a giveaway, for %s', async (_, isLeft, before, after, types) => {
  jest.useFakeTimers();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const endDate = inDays(1 / 24);
  const status = () => (Date.now() < Date.parse(endDate) ? { status: before } : after);
  serve(services({ 'GET content/giveaways/g1': giveaway(endDate), [`GET ${ENTRIES}/id-ada`]: status }));
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });

  let page = openGiveaway();
  const seen: string[] = [];
  const look = () => seen.push(page.result.current.props.type);
  await wait(HOUR / 2);
  look();
  if (isLeft) page.unmount();
  await wait(HOUR);
  if (isLeft) page = openGiveaway();
  look();
  await wait(HOUR);
  look();
  jest.useRealTimers();
  expect(seen).toEqual(types);
});

it('an identifier from a link stays one step of the address', async () => {
  serve({});
  signIn('ada');
  const result = renderGiveaway('../account/member?x');
  await act(() => result.current.enter.mutateAsync({ giveawayId: '..' }).catch(() => {}));
  await waitFor(() => expect(result.current.props.type).toBe('error'));
  expect(new Set(sent.map(({ url }) => new URL(url!).pathname))).toEqual(
    new Set(['/giveaways/..%2Faccount%2Fmember%3Fx', '/competitions/..%2Faccount%2Fmember%3Fx/entries/id-ada']),
  );
});
