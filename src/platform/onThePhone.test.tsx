/* eslint-disable house/imports-go-down, @typescript-eslint/no-require-imports --
   The doors hand tests the stand-ins: these are the phone's own files, by their names, over its packages. */
import { render, screen } from '@testing-library/react-native';
import * as Clipboard from 'expo-clipboard';
import * as ImagePicker from 'expo-image-picker';
import * as TrackingTransparency from 'expo-tracking-transparency';
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { authSession } from '@/platform/auth-session/index.android';
import { clipboard } from '@/platform/clipboard/index.android';
import { cookieStore } from '@/platform/cookies/index.android';
import { googleAnalytics } from '@/platform/google-analytics/index.android';
import { identityProvider } from '@/platform/identity-provider/index.android';
import { marketing } from '@/platform/marketing/index.android';
import { opener } from '@/platform/opener/index.android';
import { photoPicker } from '@/platform/photo-picker/index.android';
import { sessionReplay } from '@/platform/session-replay/index.android';
import { trackingPermission } from '@/platform/tracking-permission/index.android';
import { WebView } from '@/platform/web-view/index.android';
import { promisesRun } from '@/testing/promisesRun';

jest.mock('@/platform/native-part', () => ({ needNativePart: () => {} }));
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));
jest.mock('expo-web-browser', () => ({
  WebBrowserResultType: { CANCEL: 'cancel', DISMISS: 'dismiss' },
  openAuthSessionAsync: jest.fn(),
  openBrowserAsync: jest.fn(),
  getCustomTabsSupportingBrowsersAsync: jest.fn(),
}));
jest.mock('expo-image-picker', () => ({
  CameraType: {},
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}));
jest.mock('expo-tracking-transparency', () => ({ getAdvertisingId: jest.fn() }));
jest.mock('react-native-webview', () => ({ WebView: 'PageOfThePhone' }));

/** Where the marketing platform sends its pushes. */
const mockPushes: { to?: string } = {};
jest.mock('react-native-exponea-sdk', () => ({
  __esModule: true,
  default: {
    configure: async () => {},
    stopIntegration: async () => void delete mockPushes.to,
    trackPushToken: async (token: string) => void (mockPushes.to = token),
  },
}));

const mockRecorder = { isOptedIn: false, isRecording: false };
jest.mock('react-native-ux-cam', () => ({
  __esModule: true,
  default: {
    optInOverallStatus: () => mockRecorder.isOptedIn,
    optInOverall: () => (mockRecorder.isOptedIn = true),
    optOutOverall: async () => void Object.assign(mockRecorder, { isOptedIn: false, isRecording: false }),
    optIntoVideoRecording: () => {},
    startWithConfiguration: () => (mockRecorder.isRecording = mockRecorder.isOptedIn),
  },
}));

class MockError extends Error {
  constructor(
    readonly type: string,
    readonly code = type,
  ) {
    super(type);
  }
}
class MockFailure extends MockError {}
class MockRefusal extends MockError {}
/** The member's token, which the package renews when it must; there is none in a dead spot. */
const mockSignIn: { accessToken?: string } = {};
/** Tokens for other services, which the package keeps for whoever comes next. */
const mockTokens = new Set<string>();
jest.mock('react-native-auth0', () => ({
  __esModule: true,
  CredentialsManagerError: MockFailure,
  WebAuthError: MockRefusal,
  default: class {
    webAuth = { authorize: () => Promise.reject(new MockRefusal('USER_CANCELLED', 'a0.session.user_cancelled')) };
    credentialsManager = {
      async getCredentials(_scope?: string, _minTtl?: number, _parameters?: object, mustRenew = false) {
        if (!mockSignIn.accessToken) throw new MockFailure('NO_NETWORK');
        if (mustRenew) mockSignIn.accessToken = 'new';
        return { ...mockSignIn };
      },
      getApiCredentials: async (audience: string, scope: string) => mockTokens.add(`${scope} at ${audience}`),
      clearApiCredentials: async (audience: string, scope: string) => mockTokens.delete(`${scope} at ${audience}`),
    };
  },
}));

const mockGoogle: { user?: string | null } = {};
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => mockGoogle,
  setUserId: async (google: typeof mockGoogle, id: string | null) => void (google.user = id),
  setUserProperties: async () => {},
}));

/** Of an old system web view, which can't remove a cookie by its name. */
const mockCookies = new Set<string>();
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  isCookieManagerError: () => true,
  default: {
    clearByName: () => Promise.reject(new MockFailure('not_supported')),
    async setFromResponse(url: string, text: string) {
      const [name] = text.split('=');
      const domain = /Domain=([^;]+)/.exec(text)?.[1] ?? new URL(url).hostname;
      if (text.includes('Max-Age=0')) mockCookies.delete(`${name} of ${domain}`);
    },
  },
}));

/** What outlives a start: the phone's key store, and files that only their own key opens. */
const mockKeys = new Map<string, string>();
const mockFiles = new Map<string, { key?: string; texts: Map<string, string> }>();
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeys.get(name) ?? null,
  setItem: (name: string, text: string) => mockKeys.set(name, text),
}));
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: (id: string) => mockFiles.delete(id),
  createMMKV({ id, encryptionKey: key }: { id: string; encryptionKey?: string }) {
    const file = mockFiles.get(id)?.key === key ? mockFiles.get(id)! : { key, texts: new Map<string, string>() };
    mockFiles.set(id, file);
    return {
      getString: (name: string) => file.texts.get(name),
      set: (name: string, text: string) => file.texts.set(name, text),
    };
  },
}));

/** A new start reads the file anew. */
function startedStore() {
  let store!: typeof import('./protected-store/index.android').protectedStore;
  jest.isolateModules(() => (store = require('./protected-store/index.android').protectedStore));
  return store;
}

it('the sign-in outlives a start, but not the loss of its key', () => {
  startedStore().set('token', 'T');
  expect(startedStore().get('token')).toBe('T');
  mockKeys.clear();
  const store = startedStore();
  expect(store.get('token')).toBeUndefined();
  store.set('token', 'U');
  expect(startedStore().get('token')).toBe('U');
});

it('a code that the clipboard refuses doesn’t count as copied', async () => {
  jest.mocked(Clipboard.setStringAsync).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await expect(clipboard.copy('C-1')).resolves.toBeUndefined();
  await expect(clipboard.copy('C-1')).rejects.toThrow();
});

it.each([
  ['a dead spot', () => identityProvider.getCredentials({ scope: 'openid' } as never), 'NO_NETWORK', true],
  ['a page that the member has closed', () => identityProvider.authorize({}, {}), 'USER_CANCELLED', false],
])('a sign-in that fails by %s is told from one that was refused', async (_, attempt, type, isOfCredentials) => {
  const failure = await attempt().catch((error: unknown) => error);
  const { AuthError, CredentialsManagerError } = jest.requireActual('./identity-provider/errors');
  expect(failure).toBeInstanceOf(AuthError);
  expect(failure instanceof CredentialsManagerError).toBe(isOfCredentials);
  expect(failure).toMatchObject({ type });
});

it('a token that the services refuse gives way to a new one, and no other does', async () => {
  mockSignIn.accessToken = 'refused';
  const read = (forceRefresh: boolean) =>
    identityProvider.getCredentials({ scope: 'openid', minTtl: 0, parameters: {}, forceRefresh });
  expect([await read(false), await read(true)]).toEqual([{ accessToken: 'refused' }, { accessToken: 'new' }]);
});

it('what names a member leaves the phone with them', async () => {
  const service = { audience: 'https://tills.example', scope: 'read:code' };
  await identityProvider.getApiCredentials({ ...service, minTtl: 0, parameters: {} });
  expect([...mockTokens]).toEqual(['read:code at https://tills.example']);
  await identityProvider.clearApiCredentials(service);
  expect([...mockTokens]).toEqual([]);

  await googleAnalytics.setUser('ada', {});
  expect(mockGoogle.user).toBe('ada');
  await googleAnalytics.setUser(undefined, {});
  expect(mockGoogle.user).toBeNull();

  mockCookies.add('auth of www.site.example').add('auth of site.example').add('other of site.example');
  await cookieStore.remove('https://www.site.example', 'auth');
  expect([...mockCookies]).toEqual(['other of site.example']);
});

it.each([
  ['success', { type: 'success', address: 'app://back?status=success' }],
  ['cancel', { type: 'closed' }],
  ['dismiss', { type: 'closed' }],
  ['locked', { type: 'failed' }],
])('a visit to the verification pages that ends in "%s"', async (type, outcome) => {
  jest
    .mocked(WebBrowser.openAuthSessionAsync)
    .mockImplementation(async (_, callback) => ({ type, url: `${callback}?status=success` }) as never);
  expect(await authSession.open('https://site.example/verify', 'app://back')).toEqual(outcome);
});

it('our own pages open in the browser, as the system would hand them back to the app', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const browsers = { browserPackages: ['org.browser'], servicePackages: [] };
  jest.mocked(WebBrowser.getCustomTabsSupportingBrowsersAsync).mockResolvedValue(browsers);
  await opener.open(`${WEB_BASE_URL}/a?auth=T`);
  expect(openURL).not.toHaveBeenCalled();
  expect(WebBrowser.openBrowserAsync).toHaveBeenCalledWith(`${WEB_BASE_URL}/a?auth=T`, {
    browserPackage: 'org.browser',
  });
  await opener.open('https://shop.example/a');
  expect(openURL).toHaveBeenCalledWith('https://shop.example/a');
});

it('the recording of a visit ends for good when it’s told to, and may begin anew', async () => {
  await sessionReplay.start('key');
  expect(mockRecorder).toEqual({ isOptedIn: true, isRecording: true });
  await sessionReplay.stop();
  expect(mockRecorder).toEqual({ isOptedIn: false, isRecording: false });
  await sessionReplay.start('key');
  expect(mockRecorder.isRecording).toBe(true);
});

it('pushes find the phone again when their platform was stopped and may run again', async () => {
  for (let start = 0; start < 2; start++) {
    await marketing.configure({} as never);
    await promisesRun();
    expect(mockPushes.to).toBeDefined();
    await marketing.stop();
  }
});

it.each([
  ['is allowed already', { granted: true }, undefined, 'granted'],
  ['may be asked for, and says yes', { granted: false, canAskAgain: true }, true, 'granted'],
  ['may be asked for, and says no', { granted: false, canAskAgain: true }, false, 'refused'],
  ['is only to be had in the settings', { granted: false, canAskAgain: false }, undefined, 'denied'],
])('a camera that %s', async (_, known, answer, outcome) => {
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue(known as never);
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue({ granted: answer } as never);
  expect(await photoPicker.allow('camera')).toBe(outcome);
});

it('an advertising identifier that the owner has deleted is none', async () => {
  const read = jest.mocked(TrackingTransparency.getAdvertisingId);
  const ids = ['6ec1a0f4-9d7c-4d0e-8d4a-2f7f3d1c5b6a', '00000000-0000-0000-0000-000000000000'];
  const given = [];
  for (const id of ids) {
    read.mockReturnValueOnce(id);
    given.push(await trackingPermission.getAdvertisingId());
  }
  expect(given).toEqual([ids[0], null]);
});

it('a web view loads only what the app lets it', () => {
  const ignore = () => {};
  render(
    <WebView
      address="https://a.example/"
      ownScheme="quorvex"
      pageScript=""
      accessibilityHint="Web page"
      renderError={() => <></>}
      onLoading={ignore}
      onMessage={ignore}
      onOpenWindow={ignore}
      onPageChange={ignore}
      shouldLoad={(address: string) => address.endsWith('/allowed')}
    />,
  );
  const page = screen.UNSAFE_getByType('PageOfThePhone' as never);
  const loads = (url: string) => page.props.onShouldStartLoadWithRequest({ url });
  expect([loads('https://a.example/allowed'), loads('quorvex://debug')]).toEqual([true, false]);
});
