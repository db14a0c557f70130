/* eslint-disable house/imports-go-down --
   The doors hand tests the stand-ins: these are the phone's own files, by their names, over its packages. */
import * as NetInfo from '@react-native-community/netinfo';
import { render, screen } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';
import { hide } from 'expo-splash-screen';

import { createAnalyticsClient } from '@/platform/analytics/index.android';
import { attribution } from '@/platform/attribution/index.android';
import { consentPlatform } from '@/platform/consent/index.android';
import { featureFlags } from '@/platform/feature-flags/index.android';
import { followNetwork } from '@/platform/network-state/index.android';
import { PdfView } from '@/platform/pdf-view/index.android';
import { SplashCover } from '@/platform/splash/index.android';
import { updates } from '@/platform/updates/index.android';
import { promisesRun } from '@/testing/promisesRun';

jest.mock('@/platform/native-part', () => ({ needNativePart: () => {} }));

/** The phone's side of attribution tells only what it was asked for when it started. */
jest.mock('react-native-appsflyer', () => {
  const { DeviceEventEmitter, NativeModules } = jest.requireActual('react-native');
  const tell = (event: string, what: object) => DeviceEventEmitter.emit(event, JSON.stringify(what));
  NativeModules.RNAppsFlyer = {
    addListener: () => {},
    removeListeners: () => {},
    async initSdkWithPromise({ onDeepLinkListener, onInstallConversionDataListener }: Record<string, boolean>) {
      if (onDeepLinkListener) tell('onDeepLinking', { deepLinkStatus: 'FOUND', data: { deep_link_value: '/saved' } });
      if (onInstallConversionDataListener) {
        tell('onInstallConversionDataLoaded', { status: 'success', data: { campaign: 'spring' } });
      }
    },
  };
  return jest.requireActual('react-native-appsflyer');
});

class MockGiven<What> {
  constructor(readonly given: What) {}
}
type MockButton = MockGiven<'ACCEPT_ALL' | 'MORE'>;
/** The member presses the last button of the banner. */
const mockBanner: { ruleSetId?: string } = {};
jest.mock('@usercentrics/react-native-sdk', () => ({
  BannerSettings: MockGiven,
  ButtonLayout: { grid: (rows: MockButton[][]) => rows },
  ButtonSettings: MockGiven,
  ButtonType: { acceptAll: 'ACCEPT_ALL', more: 'MORE' },
  FirstLayerStyleSettings: MockGiven,
  Usercentrics: {
    configure: ({ given }: MockGiven<object>) => Object.assign(mockBanner, given),
    async showFirstLayer({ given: { buttonLayout } }: MockGiven<{ buttonLayout: MockButton[][] }>) {
      const pressed = buttonLayout.at(-1)?.at(-1)?.given;
      return { consents: [{ templateId: 'statistics', status: pressed !== 'MORE' }] };
    },
  },
  UsercentricsLayout: {},
  UsercentricsLoggerLevel: {},
  UsercentricsOptions: MockGiven,
}));

/** Decides for whom it knows, and only while it's connected. */
jest.mock('@launchdarkly/react-native-client-sdk', () => ({
  AutoEnvAttributes: {},
  BasicLogger: class {},
  ReactNativeLDClient: class {
    private readonly listeners = new Set<() => void>();
    private mode = 'offline';
    private flags: Record<string, string> = {};
    on = (_: string, listener: () => void) => this.listeners.add(listener);
    off = (_: string, listener: () => void) => this.listeners.delete(listener);
    setConnectionMode = async (mode: string) => void (this.mode = mode);
    async identify({ kind, key, regionCode }: Record<string, string>) {
      if (this.mode !== 'streaming' || kind !== 'user' || !key) return;
      this.flags = { shop: `open in ${regionCode}` };
      this.listeners.forEach((listener) => listener());
    }
    variation = (name: string, usual: unknown) => this.flags[name] ?? usual ?? null;
    allFlags = () => this.flags;
  },
}));

/** Events on their way wait for the member's consent. */
const mockEvents: string[] = [];
/** Whom later events name. */
const mockSubject: { user?: object } = {};
jest.mock('./analytics/segmentClient', () => {
  const setOut = (name: string) => {
    mockEvents.push(name);
    return new Promise(() => {});
  };
  const userInfo = { set: async (change: () => object) => void (mockSubject.user = change()) };
  const reset = async () => void delete mockSubject.user;
  return { createSegmentClient: () => ({ track: setOut, screen: setOut, identify: setOut, userInfo, reset }) };
});

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
jest.mock('expo-updates', () => ({
  isEnabled: false,
  manifest: {},
  reloadAsync: () => Promise.reject(new Error('The service is off')),
  checkForUpdateAsync: () => Promise.reject(new Error('The service is off')),
}));
jest.mock('react-native-pdf', () => ({ __esModule: true, default: 'PagesOfThePhone' }));
jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }));

it('an advert’s link reaches whoever listens, and so does what led to the install', async () => {
  const heard: unknown[] = [];
  const stop = attribution.onDeepLink(({ data }) => heard.push(data?.deep_link_value));
  attribution.onInstallConversionData(({ data }) => heard.push(data?.campaign));
  await attribution.start({ devKey: 'key', isTalkative: false });
  expect(heard.splice(0)).toEqual(['/saved', 'spring']);
  stop();
  await attribution.start({ devKey: 'key', isTalkative: false });
  expect(heard).toEqual(['spring']);
});

it('the question of consent has a way to refuse, and tells what the member decided', async () => {
  await consentPlatform.configure({ ruleSetId: 'rules', defaultLanguage: 'en' });
  expect(mockBanner.ruleSetId).toBe('rules');
  const look = { textColor: '#FFF', backgroundColor: '#00F', cornerRadius: 4 };
  const decisions = await consentPlatform.showFirstLayer([
    { type: 'acceptAll', ...look },
    { type: 'more', ...look },
  ]);
  expect(decisions).toEqual([{ templateId: 'statistics', status: false }]);
});

it('flags follow whoever uses the app, as soon as they change', async () => {
  const onChange = jest.fn();
  const stop = featureFlags.onChange(onChange);
  expect(featureFlags.get('shop')).toBeUndefined();
  featureFlags.startStreaming();
  await featureFlags.identify({ id: 'ada', isAnonymous: false, attributes: { regionCode: 'GB' } });
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(featureFlags.get('shop')).toBe('open in GB');
  expect(featureFlags.all()).toEqual({ shop: 'open in GB' });
  stop();
  await featureFlags.identify({ id: 'ben', isAnonymous: false, attributes: { regionCode: 'DE' } });
  expect(onChange).toHaveBeenCalledTimes(1);
});

it('nobody waits for what they report to get through', async () => {
  const client = createAnalyticsClient({} as never);
  await client.identify('ada', {});
  await client.track('Perk Accessed', {});
  await client.screen('/', {});
  expect(mockEvents).toEqual(['ada', 'Perk Accessed', '/']);
});

it('reports name a member only until they leave', async () => {
  const client = createAnalyticsClient({} as never);
  await client.setUser({ userId: 'ada' } as never);
  expect(mockSubject.user).toEqual({ userId: 'ada' });
  await client.reset();
  expect(mockSubject.user).toBeUndefined();
});

it('the app hears when the phone loses its network, until it has heard enough', async () => {
  const stopped = jest.fn();
  const listen = jest.mocked(NetInfo.addEventListener).mockReturnValue(stopped);
  const heard: unknown[] = [];
  const stop = followNetwork(({ isConnected }) => heard.push(isConnected));
  await promisesRun();
  const tell = (isConnected: boolean) => listen.mock.lastCall?.[0]({ isConnected } as never);
  [true, false].forEach(tell);
  expect(heard).toEqual([true, false]);
  stop();
  expect(stopped).toHaveBeenCalledTimes(1);
});

it('a start that lasts is covered by the app itself, before the phone says that it hangs', () => {
  jest.useFakeTimers();
  render(<SplashCover />);
  jest.advanceTimersByTime(4000);
  expect(hide).toHaveBeenCalled();
  expect(screen.getByTestId('splash')).toBeOnTheScreen();
  jest.useRealTimers();
});

it('the app starts anew also where no updates come over the air', async () => {
  expect(await updates.check()).toBe(false);
  await updates.reload();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
});

it('a document that was read once can be read without a network, and none comes from a false server', () => {
  render(<PdfView uri="https://legal.example/terms.pdf" onReady={() => {}} onError={() => {}} />);
  expect(screen.UNSAFE_getByType('PagesOfThePhone' as never).props).toMatchObject({
    source: { uri: 'https://legal.example/terms.pdf', cache: true },
    trustAllCerts: false,
  });
});
