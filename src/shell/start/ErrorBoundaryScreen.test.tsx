import { Slot } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';

import { queryClient } from '@/network';
import { splash } from '@/platform/splash';
import { recorded } from '@/platform/stand-in';

import { ErrorBoundaryScreen } from './ErrorBoundaryScreen';

function Broken(): never {
  throw new Error('Cannot be drawn');
}

it('takes the place of an app that cannot be drawn, in sight, with one report, and forgets what may have broken it', () => {
  queryClient.setQueryData(['answer'], 'odd');
  jest.spyOn(console, 'error').mockImplementation();
  const hide = jest.spyOn(splash, 'hide');
  renderRouter({ _layout: { default: () => <Slot />, ErrorBoundary: ErrorBoundaryScreen }, index: Broken });

  expect(screen.getByRole('button', { name: 'Refresh' })).toBeOnTheScreen();
  expect(hide).toHaveBeenCalled();
  expect(queryClient.getQueryData(['answer'])).toBeUndefined();
  expect(recorded.filter(({ call }) => call === 'captureException')).toEqual([
    expect.objectContaining({ args: expect.objectContaining({ tags: { screen: 'ErrorBoundary' } }) }),
  ]);
});
