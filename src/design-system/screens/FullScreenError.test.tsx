import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { recorded, steer } from '@/platform/stand-in';

import { ThemeProvider } from '../theme';
import { FullScreenError } from '.';

const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');

test('says what is wrong, offers a fresh start and the support page, and stays when neither works', async () => {
  steer({ device: { opener: 'fails' } });
  render(<FullScreenError />, { wrapper: ThemeProvider });
  expect(announce).toHaveBeenCalledWith('Oops, something went wrong. Try refreshing');
  fireEvent.press(screen.getByRole('button', { name: 'Refresh' }));
  fireEvent.press(screen.getByRole('button', { name: 'Contact us' }));
  expect(recorded).toEqual([
    expect.objectContaining({ service: 'updates', call: 'reload' }),
    expect.objectContaining({ call: 'open', args: { address: `${WEB_BASE_URL}/support` } }),
  ]);
  expect(await screen.findByText(/something went wrong/i)).toBeTruthy();
});
