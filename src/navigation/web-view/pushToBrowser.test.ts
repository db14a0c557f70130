import { router } from 'expo-router';

import { useAuth0Store } from '@/identity';
import { recorded, steer } from '@/platform/stand-in';

import { pushToBrowser } from './pushToBrowser';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

beforeEach(() => {
  recorded.splice(0);
  steer({ device: { opener: 'works' } });
  useAuth0Store.setState({ accessToken: 'SECRET' });
});

it('shows windows of the verification portal in the app, and never gives them the token', async () => {
  await pushToBrowser('https://login.quorvex.localhost/portal?a=b&_appWebView=1');
  expect(JSON.stringify(jest.mocked(router.push).mock.lastCall)).not.toContain('SECRET');
  expect(router.push).toHaveBeenLastCalledWith(
    expect.objectContaining({
      pathname: '/webview/[route]',
      params: expect.objectContaining({ headerRight: 'close' }),
    }),
  );
  expect(recorded).toEqual([]);
});

it('reports a window that the system refuses, without the token', async () => {
  steer({ device: { opener: 'fails' } });
  await pushToBrowser('https://www.quorvex.localhost/x');
  const report = recorded.find(({ call }) => call === 'captureException');
  expect(report?.args).toMatchObject({ tags: { cleanedUrl: 'https://www.quorvex.localhost/x' } });
  expect(JSON.stringify(recorded)).not.toContain('SECRET');
});
