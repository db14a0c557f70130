import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { ScreenStackHeaderConfig } from 'react-native-screens';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { usePrivacyStore } from '@/reporting';
import { aBenefit, aPartner, sent, signIn, uuid } from '@/testing/services';

import { LeaderboardScreen, LeaderboardStack } from '.';

const area = { 'leaderboards/_layout': LeaderboardStack, 'leaderboards/[id]': LeaderboardScreen };

it('ranks what is found, and opens an offer at its brand if there is one', async () => {
  const app = await openRoute(
    area,
    `/leaderboards/top-ten?title=Top%20ten&size=25&backgroundColor=%23ffe600&bloomreachAnonUserId=${uuid('c', 1)}`,
    {
      'GET recs/recommendations': [1, 9, 8, 2].map((number) => ({ Id: uuid('e', number) })),
      [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1),
      [`GET market/GB/benefits/${uuid('e', 2)}`]: aBenefit(2),
      [`GET market/GB/benefits/${uuid('e', 8)}`]: 500,
      [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
    },
  );
  expect(screen.getAllByText(/^Benefit/).map(({ props }) => props.children)).toEqual(['Benefit 1', 'Benefit 2']);
  expect(sent.find(({ url }) => url?.endsWith('/recommendations'))?.params).toMatchObject({ size: 25 });
  const headers = screen.UNSAFE_getAllByType(ScreenStackHeaderConfig).map(({ props }) => props.backgroundColor);
  expect(headers).toContain('#ffe600');

  fireEvent.press(screen.getByText('Benefit 2'));
  expect(app.getPathname()).toBe('/leaderboards/top-ten');
  fireEvent.press(screen.getByRole('button', { name: '1, Benefit 1' }));
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 1) });
});

it('waits for the ranks, says when they can’t be reached, has new ones when it’s pulled down, and leads back', async () => {
  let [fail, arrive] = [() => {}, () => {}];
  let ranks: object | number = new Promise<number>((resolve) => (fail = () => resolve(500)));
  const app = await openRoute(area, `/leaderboards/top-ten?bloomreachAnonUserId=${uuid('c', 1)}`, {
    'GET recs/recommendations': () => ranks,
    [`GET market/GB/benefits/${uuid('e', 1)}`]: () =>
      new Promise<object>((resolve) => (arrive = () => resolve(aBenefit(1)))),
    [`GET market/GB/benefits/${uuid('e', 2)}`]: aBenefit(2),
  });
  const saysNoOffers = () => screen.queryByText('There are no offers available at the moment.') !== null;
  expect(saysNoOffers()).toBe(false);
  ranks = 500;
  fail();
  await settleRoute();
  ranks = new Promise(() => {});
  fireEvent.press(screen.getByText('Try again'));
  // Such a request may hang: before long, the member can press once more.
  expect(screen.queryByText('Try again')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  ranks = [{ Id: uuid('e', 1) }];
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  expect(saysNoOffers()).toBe(false);
  arrive();
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  ranks = [{ Id: uuid('e', 2) }];
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settleRoute();
  expect(screen.getByText('Benefit 2')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Back'));
  await settleRoute();
  expect(app.getPathname()).toBe('/');
});

it('asks for nobody who has refused it, and shows nothing more to who refuses it now', async () => {
  const { consentStatuses } = usePrivacyStore.getState();
  const allow = (bloomReach: boolean) =>
    usePrivacyStore.setState({ consentStatuses: { ...consentStatuses, bloomReach } });
  allow(false);
  await openRoute(area, '/leaderboards/top-ten', {
    'GET recs/recommendations': [{ Id: uuid('e', 1) }],
    [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1),
  });
  const isShown = async () => {
    await settleRoute();
    return Boolean(screen.queryByText('Benefit 1'));
  };
  await act(async () => signIn('ada'));
  expect(await isShown()).toBe(false);
  expect(sent.filter(({ url }) => url?.endsWith('/recommendations'))).toEqual([]);
  await act(async () => allow(true));
  expect(await isShown()).toBe(true);
  await act(async () => allow(false));
  expect(await isShown()).toBe(false);
  usePrivacyStore.setState({ consentStatuses });
});
