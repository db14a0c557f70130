import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo } from 'react-native';

import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { requests, sent, signIn, uuid } from '@/testing/services';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';

import { RequestStudentOffers } from './RequestStudentOffers';

jest.spyOn(router, 'push').mockImplementation(() => {});
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
beforeEach(() => useAuthStore.setState({ userRegion: 'GB' }));

const partnerId = uuid('a', 1);
const COUNT = `GET saved/votes/GB/${partnerId}`;
const VOTE = 'POST saved/votes';
const ASK = 'Request a student offer';

const open = (partnerCustomerLevel: number, answers: World['answers'], member?: string) =>
  renderScreen(
    <RequestStudentOffers partnerId={partnerId} partnerName="Quill" partnerCustomerLevel={partnerCustomerLevel} />,
    { answers: { 'GET saved/saved-items': [], ...answers }, member },
  );

const shown = () => [
  screen.queryByText(ASK) ? 'not asked' : 'asked',
  screen.queryByText(/students have asked/) ? 'many' : 'few',
];

async function press(text: string, held?: number) {
  fireEvent.press(screen.getByText(text));
  await settle(held);
}

it.each([
  ['petition', 4, 'Request student offer'],
  ['vote', 5, ASK],
])('counts the %s of a member at once, and then as the service does', async (kind, customerLevel, ask) => {
  const before = { total: 99, enrolled: false };
  let count: object = before;
  let accept = () => {};
  const answer = new Promise<number>((resolve) => (accept = () => resolve(200)));
  const services = { [`GET saved/${kind}s/GB/${partnerId}`]: () => count, [`POST saved/${kind}s`]: () => answer };
  await open(customerLevel, services, 'ada');
  expect(screen.queryByText('99')).toBeNull();
  let arrive = () => {};
  const earlier = new Promise<object>((resolve) => (arrive = () => resolve(before)));
  count = earlier;
  void queryClient.refetchQueries();
  await press(ask, 2);
  arrive();
  await settle(1);
  expect(screen.queryByText(ask)).toBeNull();
  expect(screen.getByText('100')).toBeTruthy();
  expect(JSON.parse(sent.find(({ method }) => method === 'post')?.data)).toEqual({
    brandId: partnerId,
    regionCode: 'GB',
  });
  count = { total: 101, enrolled: true };
  accept();
  await settle();
  expect(screen.getByText('101')).toBeTruthy();
  expect(sent.map(({ headers }) => headers.Authorization)).not.toContain(undefined);
});

it('knows for each member, region and brand who has asked', async () => {
  let count = { total: 200, enrolled: true };
  const drawn = await open(
    5,
    { [COUNT]: () => count, [COUNT.replace('GB', 'US')]: { total: 300, enrolled: true } },
    'ada',
  );
  expect(screen.queryByText(ASK)).toBeNull();
  count = { total: 200, enrolled: false };
  act(() => signIn('ben'));
  expect(screen.queryByText(ASK)).toBeNull();
  await settle();
  expect(screen.getByText(ASK)).toBeTruthy();
  act(() => useAuthStore.setState({ userRegion: 'US' }));
  await settle();
  expect(screen.getByText('300')).toBeTruthy();
  drawn.rerender(<RequestStudentOffers partnerId={uuid('a', 2)} partnerName="Inkwell" partnerCustomerLevel={5} />);
  await settle();
  expect(shown()).toEqual(['not asked', 'few']);
});

it('offers members who have asked to hear of an answer', async () => {
  const saved: object[] = [];
  await open(
    5,
    {
      [COUNT]: { total: null, enrolled: true },
      'GET saved/saved-items': () => saved,
      'POST saved/brands': () => {
        saved.push({ id: partnerId, type: 'brand' });
        return 200;
      },
    },
    'ada',
  );
  expect(screen.getByText(/^Thanks for your interest/)).toBeTruthy();
  expect(screen.getByText(/^Want to know when a new Quill offer arrives/)).toBeTruthy();
  fireEvent.press(screen.getByTestId('save-button'));
  await settle();
  expect(screen.getByText('We’ll let you know when there’s an offer from Quill on Quorvex.')).toBeTruthy();
});

it.each([
  ['a count', { total: 99, enrolled: false }, 500],
  ['a count, and another answer than 200', { total: 99, enrolled: false }, 201],
  ['no count', 500, 500],
  ['a count, in a dead spot', { total: 99, enrolled: false }, 500, false],
])('thanks nobody whose request failed, with %s before', async (_, count, answer, isOnline = true) => {
  await open(5, { [COUNT]: count, [VOTE]: answer }, 'ada');
  onlineManager.setOnline(isOnline);
  await press(ASK);
  onlineManager.setOnline(true);
  expect(requests).toContain(VOTE);
  expect(shown()).toEqual(['not asked', 'few']);
  expect(announce).toHaveBeenLastCalledWith(expect.stringMatching(/something went wrong/));
});

it('thanks a member also when nobody can count', async () => {
  await open(5, { [COUNT]: 500, [VOTE]: 200 }, 'ada');
  await press(ASK);
  expect(shown()).toEqual(['asked', 'few']);
  expect(announce).toHaveBeenLastCalledWith(expect.stringMatching(/^Thanks for your interest/));
});

it('shows visitors the public count of a petition, and lets them sign in', async () => {
  await open(4, { [`GET saved/petition-count/GB/${partnerId}`]: { total: 100 } });
  expect(screen.getByText('100')).toBeTruthy();
  await press('Request student offer');
  expect(router.push).toHaveBeenCalledWith({ pathname: '/login', params: {} });
  expect(requests).toEqual([`GET saved/petition-count/GB/${partnerId}`]);
});
