import { screen } from '@testing-library/react-native';

import { showAlert } from '@/platform/alert';
import { openRoute } from '@/testing/openRoute';

import { MyQuorvexScreen } from '.';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

it('a link to the version shows it once, on the account tab', async () => {
  const app = await openRoute({ '(tabs)/my-quorvex/index': MyQuorvexScreen }, '/my-quorvex?action=version', {});
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(screen.getByText(/^App version/)).toBeTruthy();
  expect(app.getSearchParams().action).toBeUndefined();
});
