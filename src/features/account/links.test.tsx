import { fireEvent, screen } from '@testing-library/react-native';
import { ScreenStackHeaderConfig } from 'react-native-screens';

import { showAlert } from '@/platform/alert';
import { openRoute, settleRoute } from '@/testing/openRoute';

import {
  CacheSettingsScreen,
  CommunicationPreferencesScreen,
  LegalScreen,
  LegalStack,
  MyQuorvexScreen,
  SettingsScreen,
  SettingsStack,
} from '.';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

const TAB = '(tabs)/my-quorvex';

it('a link to the version shows it once, on the account tab', async () => {
  const app = await openRoute({ [`${TAB}/index`]: MyQuorvexScreen }, '/my-quorvex?action=version', {});
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(screen.getByText(/^App version/)).toBeTruthy();
  expect(app.getSearchParams().action).toBeUndefined();
});

it.each([[['Settings', 'Communication preferences']], [['Settings', 'Clear app cache']], [['Legal']]])(
  'a screen is named like the row that leads there: %j',
  async (rows) => {
    const area = {
      [`${TAB}/index`]: MyQuorvexScreen,
      [`${TAB}/legal/_layout`]: LegalStack,
      [`${TAB}/legal/index`]: LegalScreen,
      [`${TAB}/settings/_layout`]: SettingsStack,
      [`${TAB}/settings/index`]: SettingsScreen,
      [`${TAB}/settings/communication-preferences`]: CommunicationPreferencesScreen,
      [`${TAB}/settings/cache`]: CacheSettingsScreen,
    };
    await openRoute(area, '/my-quorvex', {});
    for (const row of rows) {
      fireEvent.press(screen.getByText(row));
      await settleRoute();
    }
    const titles = screen.UNSAFE_getAllByType(ScreenStackHeaderConfig).map(({ props }) => props.title);
    expect(titles).toEqual(expect.arrayContaining(rows));
  },
);
