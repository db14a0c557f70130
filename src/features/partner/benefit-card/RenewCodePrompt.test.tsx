import { act, render, screen } from '@testing-library/react-native';

import { ThemeProvider } from '@/design-system';

import { RenewCodePrompt } from './RenewCodePrompt';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-01T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['90 seconds ahead', 1.5 * MINUTE, 'Get a new code - please wait 1 minute'],
  ['just under a day ahead', 24 * HOUR - MINUTE, 'Get a new code - please wait 23 hours'],
  ['36 hours ahead', 36 * HOUR, 'Get a new code - please wait 1 day'],
  ['under a minute ahead', MINUTE - 1000, 'Get a new code'],
  ['past', -HOUR, 'Get a new code'],
])('a date %s', (_, ahead, text) => {
  const canReissueOn = new Date(Date.now() + ahead).toISOString();
  render(<RenewCodePrompt canReissueOn={canReissueOn} onPress={() => {}} />, { wrapper: ThemeProvider });
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByRole('button')).toHaveLength(text.includes('wait') ? 0 : 1);
});

it('counts down on a card that stays open, until there is a button', () => {
  const canReissueOn = new Date(Date.now() + 2.5 * MINUTE).toISOString();
  render(<RenewCodePrompt canReissueOn={canReissueOn} onPress={() => {}} />, { wrapper: ThemeProvider });
  act(() => jest.advanceTimersByTime(MINUTE));
  expect(screen.getByText(/please wait 1 minute$/)).toBeTruthy();
  act(() => jest.advanceTimersByTime(2 * MINUTE));
  expect(screen.getByRole('button')).toBeTruthy();
});

it.each([null, 'soon'])('shows nothing for the date %s', (canReissueOn) => {
  render(<RenewCodePrompt canReissueOn={canReissueOn} onPress={() => {}} />, { wrapper: ThemeProvider });
  expect(screen.toJSON()).toBeNull();
});
