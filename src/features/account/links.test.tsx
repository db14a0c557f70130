import { fireEvent, screen } from '@testing-library/react-native';
import { ScreenStackHeaderConfig } from 'react-native-screens';
import type { ReactTestInstance } from 'react-test-renderer';

import { showAlert } from '@/platform/alert';
import { recorded } from '@/platform/stand-in';
import { openRoute, settleRoute } from '@/testing/openRoute';

import {
  CacheSettingsScreen,
  CommunicationPreferencesScreen,
  LegalScreen,
  LegalStack,
  MyQuorvexScreen,
  PdfStack,
  PdfViewScreen,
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
  const [alert] = jest.mocked(showAlert).mock.lastCall ?? [];
  alert?.buttons.find(({ text }) => text === 'Copy')?.onPress?.();
  expect(recorded).toContainEqual(expect.objectContaining({ service: 'clipboard', args: { text: alert?.message } }));
});

const AREA = {
  [`${TAB}/index`]: MyQuorvexScreen,
  [`${TAB}/legal/_layout`]: LegalStack,
  [`${TAB}/legal/index`]: LegalScreen,
  [`${TAB}/pdfview/_layout`]: PdfStack,
  [`${TAB}/pdfview/[route]`]: PdfViewScreen,
  [`${TAB}/settings/_layout`]: SettingsStack,
  [`${TAB}/settings/index`]: SettingsScreen,
  [`${TAB}/settings/communication-preferences`]: CommunicationPreferencesScreen,
  [`${TAB}/settings/cache`]: CacheSettingsScreen,
};

const press = async (button: ReactTestInstance) => {
  fireEvent.press(button);
  await settleRoute();
};

it.each([[['Settings', 'Communication preferences']], [['Settings', 'Clear app cache']], [['Legal']]])(
  'a screen is named like the row that leads there: %j',
  async (rows) => {
    await openRoute(AREA, '/my-quorvex', {});
    for (const row of rows) await press(screen.getByText(row));
    const titles = screen.UNSAFE_getAllByType(ScreenStackHeaderConfig).map(({ props }) => props.title);
    expect(titles).toEqual(expect.arrayContaining(rows));
  },
);

it.each([
  [['Settings', 'Clear app cache'], /^.my-quorvex.settings.cache$/],
  [['Legal', 'Advertising disclosure'], /ad-disclosure.pdf.acceptLanguage=en-GB$/],
])('%j open their page, and the headers lead all the way back', async (rows, address) => {
  const app = await openRoute(AREA, '/my-quorvex', {});
  for (const row of rows) await press(screen.getByText(row));
  expect(decodeURIComponent(app.getPathname())).toMatch(address);
  for (let open = rows.length; open > 0; open--) await press(screen.getByLabelText('Back'));
  expect(app.getPathname()).toBe('/my-quorvex');
});
