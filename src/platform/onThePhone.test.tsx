/* eslint-disable house/imports-go-down, @typescript-eslint/no-require-imports --
   The doors hand tests the stand-ins: these are the phone's own files, by their names, over its packages. */
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { act, render, screen } from '@testing-library/react-native';
import * as Clipboard from 'expo-clipboard';
import * as ImagePicker from 'expo-image-picker';
import * as TrackingTransparency from 'expo-tracking-transparency';
import * as WebBrowser from 'expo-web-browser';
import { createRef } from 'react';
import { Alert, Linking } from 'react-native';
import type Configuration from 'react-native-exponea-sdk/lib/Configuration';
import type { InAppMessage, OpenedPush } from 'react-native-exponea-sdk/lib/ExponeaType';
import type { InAppMessageCallback } from 'react-native-exponea-sdk/lib/InAppMessageCallback';
import { WebView as PageOfThePhone } from 'react-native-webview';

import { WEB_BASE_URL, WEB_DOMAIN } from '@/config';
import { showAlert } from '@/platform/alert/index.android';
import { authSession } from '@/platform/auth-session/index.android';
import { clipboard } from '@/platform/clipboard/index.android';
import { consentPlatform } from '@/platform/consent/index.android';
import { cookieStore } from '@/platform/cookies/index.android';
import { googleAnalytics } from '@/platform/google-analytics/index.android';
import { HiddenPage, type HiddenPageHandle } from '@/platform/hidden-page/index.android';
import { sdkProvider as identityProvider } from '@/platform/identity-provider/index.android';
import { createKeyValueStore } from '@/platform/key-value/index.android';
import { incomingLinks } from '@/platform/links/index.android';
import { marketing } from '@/platform/marketing/index.android';
import { opener } from '@/platform/opener/index.android';
import { type PickedPhoto, photoPicker } from '@/platform/photo-picker/index.android';
import { push } from '@/platform/push/index.android';
import { sessionReplay } from '@/platform/session-replay/index.android';
import { trackingPermission } from '@/platform/tracking-permission/index.android';
import { WebView, type WebViewHandle } from '@/platform/web-view/index.android';
import { promisesRun } from '@/testing/promisesRun';

/** Whether the build has the phone's side of all packages. */
const mockBuild = { isWhole: true };
jest.mock('@/platform/native-part', () => ({
  needNativePart(name: string) {
    if (!mockBuild.isWhole) throw new Error(`There is no ${name}`);
  },
}));
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));
jest.mock('expo-web-browser', () => ({
  WebBrowserResultType: { CANCEL: 'cancel', DISMISS: 'dismiss' },
  openAuthSessionAsync: jest.fn(),
  openBrowserAsync: jest.fn(),
  getCustomTabsSupportingBrowsersAsync: jest.fn(),
}));
const mockShot = (camera: string, { allowsEditing }: { allowsEditing?: boolean }) => ({
  assets: [{ uri: `file:///cache/${camera}-${allowsEditing ? 'cropped' : 'whole'}.jpg`, mimeType: 'image/jpeg' }],
});
jest.mock('expo-image-picker', () => ({
  CameraType: { front: 'front' },
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
  launchCameraAsync: jest.fn(async (options) => mockShot(options.cameraType, options)),
  launchImageLibraryAsync: jest.fn(async (options) => mockShot('gallery', options)),
}));
jest.mock('expo-tracking-transparency', () => ({ getAdvertisingId: jest.fn() }));
const mockSteps: string[] = [];
jest.mock('react-native-webview', () => {
  const { Component } = jest.requireActual('react');
  class MockPage extends Component<{ incognito?: boolean }> {
    componentDidMount() {
      if (this.props.incognito) mockCookies.clear();
    }
    goBack = () => mockSteps.push('back');
    goForward = () => mockSteps.push('forward');
    stopLoading = () => mockSteps.push('stop');
    injectJavaScript = (script: string) => mockSteps.push(script);
    render = () => null;
  }
  return { WebView: MockPage };
});

/** What the marketing platform knows: where it sends its pushes, and whom it tells of its messages. */
const mockMarketing: {
  account?: Configuration;
  pushesTo?: string;
  listener?: InAppMessageCallback;
  member?: object;
  openPush?: (push: OpenedPush) => void;
} = {};
const mockBanners: object[] = [];
/** Whether the owner lets the app show pushes, as the system and each package know it. */
const mockPushes = { granted: false };
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: async () => ({
    ...mockPushes,
    status: mockPushes.granted ? 'granted' : 'denied',
    canAskAgain: true,
  }),
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'this phone',
  getToken: async (of: string) => of,
}));
jest.mock('react-native-exponea-sdk', () => ({
  __esModule: true,
  default: {
    configure: async (account: Configuration) => void (mockMarketing.account = account),
    stopIntegration: async () => void delete mockMarketing.pushesTo,
    trackPushToken: async (token: string) => void (mockMarketing.pushesTo = token),
    requestPushAuthorization: async () => (mockPushes.granted = true),
    identifyCustomer: async (ids: object) => void (mockMarketing.member = ids),
    anonymize: async () => void delete mockMarketing.member,
    setPushOpenedListener: (listener: typeof mockMarketing.openPush) => (mockMarketing.openPush = listener),
    removePushOpenedListener: () => delete mockMarketing.openPush,
    setInAppMessageCallback: (listener: InAppMessageCallback) => (mockMarketing.listener = listener),
    trackEvent: async (_: string, properties: object) => mockBanners.push(properties),
  },
}));
jest.mock('react-native-exponea-sdk/lib/RNInAppContentBlocksPlaceholder', () => ({
  __esModule: true,
  default: 'PlaceOfThePhone',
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
/** Whom the provider's pages let in without a password. */
const mockBrowser: { member?: string } = {};
/** Tokens for other services, which the package keeps for whoever comes next. */
const mockTokens = new Set<string>();
jest.mock('react-native-auth0', () => ({
  __esModule: true,
  CredentialsManagerError: MockFailure,
  WebAuthError: MockRefusal,
  default: class {
    webAuth = {
      authorize: () => Promise.reject(new MockRefusal('USER_CANCELLED', 'a0.session.user_cancelled')),
      clearSession: async () => void delete mockBrowser.member,
    };
    credentialsManager = {
      async getCredentials(_scope?: string, _minTtl?: number, _parameters?: object, mustRenew = false) {
        if (!mockSignIn.accessToken) throw new MockFailure('NO_NETWORK');
        if (mustRenew) mockSignIn.accessToken = 'new';
        return { ...mockSignIn };
      },
      saveCredentials: async ({ accessToken }: typeof mockSignIn) => void (mockSignIn.accessToken = accessToken),
      clearCredentials: async () => void delete mockSignIn.accessToken,
      hasValidCredentials: async () => mockSignIn.accessToken !== undefined,
      getApiCredentials: async (audience: string, scope: string) => mockTokens.add(`${scope} at ${audience}`),
      clearApiCredentials: async (audience: string, scope: string) => mockTokens.delete(`${scope} at ${audience}`),
    };
  },
}));

const mockGoogle: { user?: string | null; properties?: object; isCollecting?: boolean } = {};
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => mockGoogle,
  setAnalyticsCollectionEnabled: async (google: typeof mockGoogle, isOn: boolean) => void (google.isCollecting = isOn),
  setUserId: async (google: typeof mockGoogle, id: string | null) => void (google.user = id),
  setUserProperties: async (google: typeof mockGoogle, properties: object) =>
    void (google.properties = { ...google.properties, ...properties }),
}));

/** Of an old system web view, which can't remove a cookie by its name. */
const mockCookies = new Set<string>();
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  isCookieManagerError: () => true,
  default: {
    set: async (url: string, { name }: { name: string }) => mockCookies.add(`${name} of ${new URL(url).hostname}`),
    clearAll: async () => mockCookies.clear(),
    clearByName: () => Promise.reject(new MockFailure('not_supported')),
    async setFromResponse(url: string, text: string) {
      const [name] = text.split('=');
      const domain = /Domain=([^;]+)/.exec(text)?.[1];
      const owner = domain ? `all of ${domain}` : new URL(url).hostname;
      if (text.includes('Max-Age=0')) mockCookies.delete(`${name} of ${owner}`);
    },
  },
}));

/** What outlives a start: the phone's key store, and files that only their own key opens. */
const mockKeys = new Map<string, string>();
const mockFiles = new Map<string, { key?: string; texts: Map<string, string> }>();
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock('expo-secure-store', () => ({
  getItem: (name: string, options = {}) => mockKeys.get(name + JSON.stringify(options)) ?? null,
  setItem: (name: string, text: string, options = {}) => mockKeys.set(name + JSON.stringify(options), text),
}));
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: (id: string) => mockFiles.delete(id),
  createMMKV({ id, encryptionKey: key }: { id: string; encryptionKey?: string }) {
    const kept = mockFiles.get(id);
    const file = kept && kept.key === key ? kept : { key, texts: new Map<string, string>() };
    mockFiles.set(id, file);
    return {
      getString: (name: string) => file.texts.get(name),
      set: (name: string, text: string) => file.texts.set(name, text),
      remove: (name: string) => file.texts.delete(name),
      getAllKeys: () => [...file.texts.keys()],
      clearAll: () => file.texts.clear(),
    };
  },
}));

/** A new start reads the file anew. */
function startedStore() {
  let store!: typeof import('./protected-store/index.android').protectedStore;
  jest.isolateModules(() => (store = require('./protected-store/index.android').protectedStore));
  return store;
}

// As Android says of all apps but browsers, also where one takes the address.
beforeEach(() => void jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false));

it('the sign-in outlives a start, but not the loss of its key', () => {
  startedStore().set('token', 'T');
  expect(startedStore().get('token')).toBe('T');
  expect([...mockFiles.values()]).toEqual([expect.objectContaining({ key: expect.any(String) })]);
  mockKeys.clear();
  const store = startedStore();
  expect(store.get('token')).toBeUndefined();
  store.set('token', 'U');
  expect(startedStore().get('token')).toBe('U');
  store.remove('token');
  expect(startedStore().get('token')).toBeUndefined();
});

it('what is cleared in one store stays in the others', () => {
  const [answers, settings] = [createKeyValueStore('answers'), createKeyValueStore('settings')];
  for (const store of [answers, settings]) ['region', 'language'].forEach((name) => store.set(name, 'GB'));
  answers.clear();
  settings.remove('language');
  expect([answers.names(), createKeyValueStore('settings').names()]).toEqual([[], ['region']]);
  expect(settings.get('region')).toBe('GB');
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

it('a sign-in lasts until the sign-out, which the provider’s pages hear of', async () => {
  await identityProvider.saveCredentials({ accessToken: 'saved' } as never);
  mockBrowser.member = 'ada';
  expect(mockSignIn).toEqual({ accessToken: 'saved' });
  expect(await identityProvider.hasValidCredentials(0)).toBe(true);
  await identityProvider.clearSession();
  await identityProvider.clearCredentials();
  expect([mockBrowser, mockSignIn]).toEqual([{}, {}]);
  expect(await identityProvider.hasValidCredentials(0)).toBe(false);
});

it('what names a member leaves the phone with them', async () => {
  const service = { audience: 'https://tills.example', scope: 'read:code' };
  await identityProvider.getApiCredentials({ ...service, minTtl: 0, parameters: {} });
  expect([...mockTokens]).toEqual(['read:code at https://tills.example']);
  await identityProvider.clearApiCredentials(service);
  expect([...mockTokens]).toEqual([]);

  await googleAnalytics.setUser('ada', { region: 'GB', expiresOn: '2027-09-30' });
  expect(mockGoogle).toMatchObject({ user: 'ada', properties: { region: 'GB', expiresOn: '2027-09-30' } });
  await googleAnalytics.setUser(undefined, { region: 'DE' });
  expect(mockGoogle).toMatchObject({ user: null, properties: { region: 'DE', expiresOn: null } });

  ['auth of www.site.example', 'auth of all of site.example', 'other of all of site.example'].forEach((cookie) =>
    mockCookies.add(cookie),
  );
  await cookieStore.remove('https://www.site.example', 'auth');
  expect([...mockCookies]).toEqual(['other of all of site.example']);
  await cookieStore.set('https://www.site.example', { name: 'auth', value: 'T' });
  expect([...mockCookies]).toContain('auth of www.site.example');
  await cookieStore.clear();
  expect([...mockCookies]).toEqual([]);

  await marketing.identifyCustomer({ registered: 'ada' }, {});
  expect(mockMarketing.member).toEqual({ registered: 'ada' });
  await marketing.anonymize();
  expect(mockMarketing.member).toBeUndefined();
});

it.each([
  ['success', { type: 'success', address: 'app://back?status=success' }],
  ['cancel', { type: 'closed' }],
  ['dismiss', { type: 'closed' }],
  ['locked', { type: 'failed' }],
])('a visit to the verification pages that ends in "%s"', async (type, outcome) => {
  jest.mocked(WebBrowser.openAuthSessionAsync).mockImplementation(async (_, callback, { createTask = true } = {}) =>
    // In a task of its own, a page counts as closed for whoever fetches a code from their mail and comes back.
    createTask ? { type: 'dismiss' as never } : { type: type as never, url: `${callback}?status=success` },
  );
  expect(await authSession.open('https://site.example/verify', 'app://back')).toEqual(outcome);
});

it('our own pages open in the browser, as the system would hand them back to the app', async () => {
  const opened: unknown[] = [];
  jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => opened.push(['system', address]));
  const browsers = { browserPackages: ['org.browser'], servicePackages: [] };
  jest.mocked(WebBrowser.getCustomTabsSupportingBrowsersAsync).mockResolvedValue(browsers);
  const openBrowser = jest.mocked(WebBrowser.openBrowserAsync);
  openBrowser.mockImplementation(
    async (address, options) => void opened.push([options?.browserPackage, address]) as never,
  );
  const addresses = [
    ['org.browser', `${WEB_BASE_URL}/a?auth=T`],
    ['org.browser', `https://get.${WEB_DOMAIN}/a`],
    ['system', `https://shop.example/?from=${WEB_BASE_URL}`],
    ['system', `mailto:help@${WEB_DOMAIN}`],
  ] as const;
  for (const [, address] of addresses) await opener.open(address);
  expect(opened).toEqual(addresses);
});

it.each([
  [{ preferredBrowserPackage: 'org.liked', defaultBrowserPackage: 'org.usual' }, 'org.liked'],
  [{ defaultBrowserPackage: 'org.usual' }, 'org.usual'],
  [{}, 'org.first'],
])('with the browsers %j, the member gets %s', async (choice, browserPackage) => {
  const browsers = { ...choice, browserPackages: ['org.first', 'org.usual', 'org.liked'], servicePackages: [] };
  jest.mocked(WebBrowser.getCustomTabsSupportingBrowsersAsync).mockResolvedValue(browsers);
  await opener.openInAppBrowser('https://shop.example/');
  expect(WebBrowser.openBrowserAsync).toHaveBeenLastCalledWith('https://shop.example/', { browserPackage });
});

it('the recording of a visit ends for good when it’s told to, and may begin anew', async () => {
  await sessionReplay.start('key');
  expect(mockRecorder).toEqual({ isOptedIn: true, isRecording: true });
  await sessionReplay.stop();
  expect(mockRecorder).toEqual({ isOptedIn: false, isRecording: false });
  await sessionReplay.start('key');
  expect(mockRecorder.isRecording).toBe(true);
});

it('reports that the phone collects by itself begin and end when they’re told to', async () => {
  for (const isAllowed of [true, false]) {
    await googleAnalytics.setEnabled(isAllowed);
    expect(mockGoogle.isCollecting).toBe(isAllowed);
  }
});

it('pushes find the phone again when their platform was stopped and may run again', async () => {
  const account = { address: 'https://pushes.example', projectToken: 'P', authorizationToken: 'A' };
  for (let start = 0; start < 2; start++) {
    await marketing.configure({ ...account, isTalkative: false });
    await promisesRun();
    expect(mockMarketing.pushesTo).toBeDefined();
    await marketing.stop();
  }
  expect(mockMarketing.account).toMatchObject({
    baseUrl: 'https://pushes.example',
    projectToken: 'P',
    authorizationToken: 'A',
    android: { automaticPushNotifications: true, httpLoggingLevel: 'NONE' },
  });
});

it('the phone has an address for pushes, and may show them once the member says so', async () => {
  expect(await push.getToken()).toBe('this phone');
  expect(await push.getPermission()).toEqual({ status: 'denied', granted: false, canAskAgain: true });
  expect(await marketing.requestPushAuthorization()).toBe(true);
  expect(await push.getPermission()).toMatchObject({ status: 'granted', granted: true });
});

it('a push that the member opens reaches the app for as long as it listens', async () => {
  const opened: unknown[] = [];
  const stop = marketing.onPushOpened(({ url }) => opened.push(url));
  await promisesRun();
  mockMarketing.openPush?.({ action: 'deeplink', url: 'quorvex://saved' } as OpenedPush);
  expect(opened).toEqual(['quorvex://saved']);
  stop();
  await promisesRun();
  expect(mockMarketing.openPush).toBeUndefined();
});

it('the marketing platform shows its messages itself, and tells which', async () => {
  const happenings: object[] = [];
  marketing.onInAppMessage((happening) => happenings.push(happening));
  await promisesRun();
  const { listener } = mockMarketing;
  expect(listener).toMatchObject({ overrideDefaultBehavior: false, trackActions: true });
  const message = { id: 'm1', message_type: 'modal', variant_id: 3 } as InAppMessage;
  const button = { text: 'Go', url: 'https://site.example/sale' };
  listener?.inAppMessageShown(message);
  listener?.inAppMessageClickAction(message, button);
  listener?.inAppMessageCloseAction(message, undefined, true);
  listener?.inAppMessageError(undefined, 'no picture');
  const told = { id: 'm1', type: 'modal', variantId: 3 };
  expect(happenings).toEqual([
    { event: 'shown', message: told },
    { event: 'click', message: told, button },
    { event: 'close', message: told, interaction: true },
    { event: 'error' },
  ]);
});

it('a place for content takes the room that its content needs, and says what the member does there', async () => {
  const told: unknown[] = [];
  const tell =
    (what: string) =>
    (...details: unknown[]) =>
      void told.push([what, ...details]);
  render(
    <marketing.ContentBlockPlaceholder
      placeholderId="home"
      onShown={tell('shown')}
      onNoneFound={tell('none')}
      onActionClicked={tell('pressed')}
      onCloseClicked={tell('closed')}
      onError={tell('failed')}
    />,
  );
  const place = () => screen.UNSAFE_getByType('PlaceOfThePhone' as never).props;
  expect(place()).toMatchObject({ placeholderId: 'home', overrideDefaultBehavior: true });
  act(() => place().onDimensChanged({ nativeEvent: { width: 320, height: 90 } }));
  expect(place().style).toEqual({ width: 320, height: 90 });

  // No type holds the phone's side of the package to its words.
  const source = 'android/src/main/java/com/exponea/widget/InAppContentBlocksPlaceholderManager.kt';
  const words = readFileSync(join(dirname(require.resolve('react-native-exponea-sdk/package.json')), source), 'utf8');
  const block = { id: 'c1', name: 'Sale' };
  const contentBlock = JSON.stringify(block);
  const action = JSON.stringify({ type: 'DEEPLINK', name: 'Go', url: 'quorvex://saved' });
  for (const nativeEvent of [
    { eventType: 'onNoMessageFound', contentBlock: null },
    { eventType: 'onMessageShown', contentBlock },
    { eventType: 'onActionClicked', contentBlock, action },
    { eventType: 'onCloseClicked', contentBlock },
    { eventType: 'onError', contentBlock: null, errorMessage: 'offline' },
  ]) {
    expect(words).toContain(`"${nativeEvent.eventType}"`);
    place().onInAppContentBlockEvent({ nativeEvent });
  }
  expect(told).toEqual([
    ['none'],
    ['shown', block],
    ['pressed', block, { type: 'deeplink', name: 'Go', url: 'quorvex://saved' }],
    ['closed', block],
    ['failed', undefined, 'offline'],
  ]);
});

it('content is counted only for a member who lets it be', async () => {
  for (const has_tracking_consent of [false, true]) {
    const contentBlock = { id: 'c1', personalizedData: { has_tracking_consent } };
    await marketing.trackContentBlock({ kind: 'shown', placeholderId: 'home', contentBlock });
  }
  expect(mockBanners.splice(0)).toEqual([expect.objectContaining({ action: 'show', banner_id: 'c1' })]);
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

it('photos come cropped by the member, a new one from the camera that looks at them', async () => {
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue({ granted: false, canAskAgain: false } as never);
  expect(await photoPicker.allow('library')).toBe('granted');
  const photos = [...((await photoPicker.pick('library')) ?? []), ...((await photoPicker.pick('camera')) ?? [])];
  expect(await Promise.all((photos as PickedPhoto[]).map(photoPicker.formPart))).toEqual(
    ['gallery-cropped.jpg', 'front-cropped.jpg'].map((name) => ({
      uri: `file:///cache/${name}`,
      name,
      type: 'image/jpeg',
    })),
  );
});

it('a question of the app can be answered, and a link reaches it while it’s open', () => {
  const ask = jest.spyOn(Alert, 'alert');
  const answer = jest.fn();
  showAlert({
    title: 'No camera',
    message: 'Allow it in the settings',
    buttons: [{ text: 'Settings', onPress: answer }],
  });
  ask.mock.lastCall?.[2]?.find(({ text }) => text === 'Settings')?.onPress?.();
  expect(answer).toHaveBeenCalled();

  const listen = jest.spyOn(Linking, 'addEventListener');
  const links: string[] = [];
  incomingLinks.onLink((link) => links.push(link));
  listen.mock.lastCall?.[1]({ url: 'quorvex://saved' });
  expect(links).toEqual(['quorvex://saved']);
});

it('a camera that gives no photo says why', async () => {
  const take = jest.mocked(ImagePicker.launchCameraAsync);
  take.mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await photoPicker.pick('camera')).toBeNull();
  take.mockRejectedValueOnce(Object.assign(new Error(), { code: 'ERR_USER_REJECTED_PERMISSIONS' }));
  expect(await photoPicker.pick('camera')).toBe('denied');
  take.mockRejectedValueOnce(new Error('no camera'));
  await expect(photoPicker.pick('camera')).rejects.toThrow('no camera');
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

it('a web view knows the member, loads only what the app lets it, tells what its page does, and survives its end', () => {
  mockCookies.add('auth');
  const ref = createRef<WebViewHandle>();
  const told: unknown[] = [];
  const tell = (what: unknown) => void told.push(what);
  render(
    <WebView
      ref={ref}
      address="https://a.example/"
      userAgent="Quorvex"
      pageScript="hideMenu()"
      accessibilityLabel="Shop"
      accessibilityHint="Web page"
      renderError={() => <>No connection</>}
      onLoading={tell}
      onMessage={tell}
      onOpenWindow={tell}
      onPageChange={tell}
      shouldLoad={(address: string) => address.endsWith('/allowed')}
    />,
  );
  const page = () => screen.UNSAFE_getByType(PageOfThePhone);
  expect([...mockCookies]).toContain('auth');
  expect(page().props).toMatchObject({
    source: { uri: 'https://a.example/' },
    userAgent: 'Quorvex',
    injectedJavaScript: 'hideMenu()',
    accessibilityLabel: 'Shop',
    accessibilityHint: 'Web page',
  });
  expect(page().props.renderError()).toEqual(<>No connection</>);

  const openURL = jest.spyOn(Linking, 'openURL').mockReset();
  const decide = jest.requireActual('react-native-webview/lib/WebViewShared').createOnShouldStartLoadWithRequest;
  const load = jest.fn();
  const { originWhitelist, onShouldStartLoadWithRequest } = page().props;
  for (const url of ['https://a.example/allowed', 'quorvex://debug', 'mailto:help@a.example', 'tel:+44']) {
    decide(load, originWhitelist, onShouldStartLoadWithRequest)({ nativeEvent: { url } });
  }
  expect(load.mock.calls.map(([isLoaded]) => isLoaded)).toEqual([true, false, false, false]);
  expect(openURL).not.toHaveBeenCalled();

  const happens = (handler: 'onLoadStart' | 'onLoadEnd', url: string, loading: boolean) => {
    const nativeEvent = { url, loading, canGoBack: true, canGoForward: false };
    page().props[handler]({ nativeEvent });
    page().props.onNavigationStateChange?.(nativeEvent); // the package calls it after each of them
  };
  const shown = (address: string) => ({ address, canGoBack: true, canGoForward: false });
  happens('onLoadStart', 'https://a.example/', true);
  happens('onLoadEnd', `${WEB_BASE_URL}/given-up-on-the-way`, false);
  happens('onLoadStart', 'https://a.example/changed-by-a-script', false);
  expect(told.splice(0)).toEqual([
    true,
    shown('https://a.example/'),
    false,
    false,
    shown('https://a.example/changed-by-a-script'),
  ]);
  page().props.onMessage({ nativeEvent: { data: 'copied' } });
  page().props.onOpenWindow({ nativeEvent: { targetUrl: 'https://pay.example/' } });
  expect(told).toEqual(['copied', 'https://pay.example/']);

  const ended = page().instance;
  act(() => page().props.onRenderProcessGone());
  expect(page().instance).not.toBe(ended);
  ref.current?.goBack();
  ref.current?.goForward();
  ref.current?.stopLoading();
  expect(mockSteps.splice(0)).toEqual(['back', 'forward', 'stop']);
});

it('a page that nobody sees belongs to our site, does what it’s told, and says when it has ended', () => {
  const ref = createRef<HiddenPageHandle>();
  const told: unknown[] = [];
  render(
    <HiddenPage
      ref={ref}
      html="<p>"
      site={WEB_BASE_URL}
      onMessage={(text: string) => told.push(text)}
      onGone={() => told.push('gone')}
    />,
  );
  const { props } = screen.UNSAFE_getByType(PageOfThePhone);
  expect(props.source).toEqual({ html: '<p>', baseUrl: WEB_BASE_URL });
  ref.current?.run('getToken()');
  expect(mockSteps.splice(0)).toEqual([expect.stringMatching(/^getToken\(\);/)]);
  props.onMessage({ nativeEvent: { data: 'token' } });
  props.onRenderProcessGone();
  expect(told).toEqual(['token', 'gone']);
});

it.each([
  ['cookies', () => cookieStore.get('https://site.example')],
  ['reports', () => googleAnalytics.setEnabled(true)],
  ['a sign-in', () => identityProvider.clearSession()],
  ['marketing', () => marketing.isConfigured()],
  ['pushes', () => push.getPermission()],
  ['addresses for pushes', () => push.getToken()],
  ['consent', () => consentPlatform.getStatus()],
  ['recordings', () => sessionReplay.stop()],
  ['tracking', () => trackingPermission.getStatus()],
])('a build without the phone’s side of %s fails before its package closes the app', async (_, call) => {
  mockBuild.isWhole = false;
  await expect(call()).rejects.toThrow('There is no');
  mockBuild.isWhole = true;
});
