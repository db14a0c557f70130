import { act, fireEvent, renderHook, screen, within } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import {
  useDebugAdsStore,
  useFlag,
  useMemberScopedGraduatedModalStore,
  useMemberScopedOnboardingFlowStore,
  useOnboardingStore,
} from '@/member';
import { useCampaignStore, usePendingLinkStore } from '@/navigation';
import { queryClient } from '@/network';
import { recorded, steer } from '@/platform/stand-in';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { AppUpdatesProvider } from '@/updates';

import { DebugScreen } from './DebugScreen';

const Screen = () => (
  <AppUpdatesProvider>
    <DebugScreen />
  </AppUpdatesProvider>
);

const open = () => openRoute({ 'debug/index': Screen }, '/debug', {});

async function press(text: string | RegExp) {
  fireEvent.press(screen.getByText(text));
  await settleRoute();
}

const remembered = () => ({
  landing: useOnboardingStore.getState().isLandingScreenActioned,
  journey: useMemberScopedOnboardingFlowStore.getState().hasSeenOnboardingFlow,
  graduated: useMemberScopedGraduatedModalStore.getState().hasSeenGraduatedModal,
  campaign: useCampaignStore.getState().hasSeenCampaignOnLaunch,
  link: usePendingLinkStore.getState().route !== undefined,
  answer: queryClient.getQueryData(['answer']) !== undefined,
});

it.each([
  ['Clear Onboarding Store', 'landing'],
  ['Reset Onboarding Flow', 'journey'],
  ['Clear Graduated Modal Store', 'graduated'],
  ['Reset', 'campaign'],
  ['Clear Pending Link Store', 'link'],
  ['Clear React Query cache', 'answer'],
])('“%s” clears %s and nothing else', async (button, forgotten) => {
  await open();
  act(() => {
    useOnboardingStore.getState().setLandingScreenActioned();
    useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(true);
    useMemberScopedGraduatedModalStore.getState().setHasSeenGraduatedModal(true);
    useCampaignStore.getState().setHasSeenCampaignOnLaunch(true);
    usePendingLinkStore.getState().setRoute('/chat');
    queryClient.setQueryData(['answer'], 42);
  });
  await press(button);
  const all = { landing: true, journey: true, graduated: true, campaign: true, link: true, answer: true };
  expect(remembered()).toEqual({ ...all, [forgotten]: false });
});

it('turns each switch by itself', async () => {
  await open();
  const ads = screen.getByLabelText('Show debug mode for ads');
  const contentInfo = screen.getByLabelText('Show content info button');
  fireEvent(ads, 'valueChange', true);
  expect(useDebugAdsStore.getState()).toMatchObject({ showDebugAds: true, hideContentHelper: false });
  fireEvent(contentInfo, 'valueChange', false);
  expect(useDebugAdsStore.getState()).toMatchObject({ showDebugAds: true, hideContentHelper: true });
  expect([ads.props.on, contentInfo.props.on]).toEqual([true, false]);
});

it.each([
  ['none', []],
  ['available', ['fetch', 'reload']],
  ['pending', ['fetch', 'reload']],
] as const)('forces an update only when there is one: %s', async (update, calls) => {
  steer({ device: { update } });
  await open();
  recorded.splice(0);
  await press('Force update');
  expect(recorded.filter(({ service }) => service === 'updates').map(({ call }) => call)).toEqual(calls);
});

it.each([
  ['undetermined', 'Yes'],
  ['denied', 'No'],
] as const)('tells whether the onboarding will ask for pushes: %s', async (push, answer) => {
  steer({ device: { push } });
  await open();
  const row = screen.getByRole('button', { name: 'Should ask for permissions at end of onboarding' });
  expect(within(row).getByText(answer)).toBeTruthy();
});

it('opens a hidden perk as one for online shops', async () => {
  const app = await open();
  await press('Voxi hidden perk');
  expect(app.getPathnameWithParams()).toBe('/partners/_unknown_/view?subdomain=voxirosjuly&accessChannel=online');
});

it('sets a variant of the fake door until that is turned off', async () => {
  const flag = 'nexalume-fake-door-v2';
  steer({ flags: { [flag]: 'version-c' } });
  for (const [choice, variant] of [
    ['Version B', 'version-b'],
    ['Off (default)', 'version-c'],
  ] as const) {
    const app = await open();
    await press(/^Fake Door/);
    await press(choice);
    expect(renderHook(() => useFlag(flag, 'off')).result.current).toBe(variant);
    expect(app.getPathname()).toContain('graduate-flow');
  }
});

function topOf(piece: ReactTestInstance | null): number | undefined {
  return piece ? (StyleSheet.flatten(piece.props.style)?.top ?? topOf(piece.parent)) : undefined;
}

const plain = (text: string) => text.replace(' ', '').toLowerCase();

it('leads from each label to the section of that name', async () => {
  // Sections as high as the screen, so that the last ones can come to its top too.
  const layout = jest.requireMock('@shopify/flash-list/dist/recyclerview/utils/measureLayout');
  jest.spyOn(layout, 'measureItemLayout').mockReturnValue({ x: 0, y: 0, width: 400, height: 900 });
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  await open();
  for (const label of screen.getAllByTestId(/^navigation-item-/)) {
    fireEvent.press(label);
    await settleRoute();
    const place = scrollTo.mock.lastCall?.[0];
    const title = screen.getAllByRole('header').find((header) => topOf(header) === Object(place).y);
    expect(plain(title?.props.children)).toContain(plain(within(label).getByText(/./).props.children));
  }
});
