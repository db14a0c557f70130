/* eslint-disable house/imports-go-down, @typescript-eslint/no-require-imports --
   The doors hand tests the stand-ins: these are the phone's own files, by their names, over its packages. */
import { render, screen } from '@testing-library/react-native';
import * as Clipboard from 'expo-clipboard';
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { clipboard } from '@/platform/clipboard/index.android';
import { identityProvider } from '@/platform/identity-provider/index.android';
import { opener } from '@/platform/opener/index.android';
import { sessionReplay } from '@/platform/session-replay/index.android';
import { WebView } from '@/platform/web-view/index.android';

jest.mock('@/platform/native-part', () => ({ needNativePart: () => {} }));
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));
jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(),
  getCustomTabsSupportingBrowsersAsync: jest.fn(),
}));
jest.mock('react-native-webview', () => ({ WebView: 'PageOfThePhone' }));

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

class MockFailure extends Error {
  constructor(readonly type: string) {
    super(type);
  }
}
jest.mock('react-native-auth0', () => ({
  __esModule: true,
  CredentialsManagerError: MockFailure,
  WebAuthError: class {},
  default: class {
    credentialsManager = { getCredentials: () => Promise.reject(new MockFailure('NO_NETWORK')) };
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

it('a failure of the sign-in keeps its kind, by which a dead spot is told from a refusal', async () => {
  const failure = await identityProvider.getCredentials({ scope: 'openid' } as never).catch((error) => error);
  const { CredentialsManagerError } = jest.requireActual('./identity-provider/errors');
  expect(failure).toBeInstanceOf(CredentialsManagerError);
  expect(failure).toMatchObject({ type: 'NO_NETWORK' });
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
