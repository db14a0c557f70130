import { runInNewContext } from 'node:vm';

import { router } from 'expo-router';

import { useAuth0Store } from '@/identity';
import { recorded, steer } from '@/platform/stand-in';

import { pushToBrowser } from './pushToBrowser';
import { v5VerificationPortalCompatJs } from './verificationPortal';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

beforeEach(() => {
  recorded.splice(0);
  steer({ device: { opener: 'works' } });
  useAuth0Store.setState({ accessToken: 'SECRET' });
});

it.each(['openPortal', 'openSso'])('shows what a page opens by %s in the app, without a token', async (way) => {
  const postMessage = jest.fn();
  const window = {
    [way]: (address: string) => pushToBrowser(address, true),
    close: () => {},
    ReactNativeWebView: { postMessage },
  };
  const inPage = (script: string) => runInNewContext(script, { window });
  inPage(v5VerificationPortalCompatJs.repeat(2)); // a web view may run it twice
  await inPage(`window.${way}('https://login.quorvex.localhost/portal?auth=SECRET')`);
  inPage('window.close()');
  expect(postMessage.mock.calls).toEqual([['{"message":"complete","value":true}']]);
  expect(JSON.stringify(jest.mocked(router.push).mock.lastCall)).not.toContain('SECRET');
  expect(router.push).toHaveBeenLastCalledWith(
    expect.objectContaining({
      pathname: '/webview/[route]',
      params: expect.objectContaining({ headerRight: 'close' }),
    }),
  );
  expect(recorded).toEqual([]);
});

it.each([
  ['what another app answers', 'mailto:help@quorvex.example', true, 'mailto:help@quorvex.example'],
  ['our page for one of ours', 'https://www.quorvex.localhost/x', true, 'https://www.quorvex.localhost/x?auth=…'],
  [
    'our page for a stranger’s, which learns nothing',
    '//www.quorvex.localhost/x?auth=THEIRS&y=z',
    false,
    'https://www.quorvex.localhost/x?y=z',
  ],
  ['a stranger’s page for another', 'https://a.example/?auth=OWN', false, 'https://a.example/?auth=…'],
])('opens %s', async (_, link, isFromOwnPage, address) => {
  await pushToBrowser(link, isFromOwnPage);
  expect(recorded).toMatchObject([{ service: 'opener', args: { address } }]);
});

it('reports a window that the system refuses, without the token', async () => {
  steer({ device: { opener: 'fails' } });
  await pushToBrowser('https://www.quorvex.localhost/x', true);
  const report = recorded.find(({ call }) => call === 'captureException');
  expect(report?.args).toMatchObject({ tags: { cleanedUrl: 'https://www.quorvex.localhost/x' } });
  expect(JSON.stringify(recorded)).not.toContain('SECRET');
});
