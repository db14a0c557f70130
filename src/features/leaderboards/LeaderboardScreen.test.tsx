import { act, fireEvent, screen } from '@testing-library/react-native';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { usePrivacyStore } from '@/reporting';
import { aBenefit, aPartner, sent, signIn, uuid } from '@/testing/services';

import { LeaderboardScreen, LeaderboardStack } from '.';

const area = { 'leaderboards/_layout': LeaderboardStack, 'leaderboards/[id]': LeaderboardScreen };

it('ranks what is found, and opens an offer at its brand if there is one', async () => {
  const app = await openRoute(
    area,
    `/leaderboards/top-ten?title=Top%20ten&size=25&bloomreachAnonUserId=${uuid('c', 1)}`,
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

  fireEvent.press(screen.getByText('Benefit 2'));
  expect(app.getPathname()).toBe('/leaderboards/top-ten');
  fireEvent.press(screen.getByText('Benefit 1'));
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 1) });
});

it('says that the ranks can’t be reached, and tries again', async () => {
  let ranks: object | number = 500;
  await openRoute(area, `/leaderboards/top-ten?bloomreachAnonUserId=${uuid('c', 1)}`, {
    'GET recs/recommendations': () => ranks,
    [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1),
  });
  ranks = [{ Id: uuid('e', 1) }];
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it('asks for nobody who has refused it', async () => {
  const { consentStatuses } = usePrivacyStore.getState();
  usePrivacyStore.setState({ consentStatuses: { ...consentStatuses, bloomReach: false } });
  await openRoute(area, '/leaderboards/top-ten', { 'GET recs/recommendations': [] });
  await act(async () => signIn('ada'));
  await settleRoute();
  expect(sent.filter(({ url }) => url?.endsWith('/recommendations'))).toEqual([]);
  usePrivacyStore.setState({ consentStatuses });
});
