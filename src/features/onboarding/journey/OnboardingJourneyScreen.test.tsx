import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { BackHandler, Text } from 'react-native';

import { toRouteParam } from '@/links';
import { useMemberScopedOnboardingFlowStore } from '@/member';
import { Exponea, notificationService, segment } from '@/reporting';
import { AppFrame } from '@/testing/renderScreen';
import { sent, serve, signIn, uuid } from '@/testing/services';

import { OnboardingJourneyScreen } from './OnboardingJourneyScreen';

const JOURNEY = 'GET cms/api/app-journeys';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const hasAskedForPush = jest.spyOn(notificationService, 'checkHasRequestedPermissions');
const tellMarketing = jest.spyOn(Exponea, 'trackEvent').mockResolvedValue();

const food = { categoryId: uuid('d', 1), title: 'Food', partners: [] };

const category = { id: food.categoryId, isEnabled: true, name: 'Food-Drink', displayName: 'Food', order: 1 };

const button = (action: string) => ({
  ...{ id: action, blockType: 'button', text: action, action, variant: 'primary', accessibilityLabel: null },
});
/** Editors may know kinds of blocks that this version of the app doesn't. */
const step = (...contentBlocks: object[]) => ({
  blockType: 'journeyQuestionScreen',
  contentBlocks: [{ id: 'new', blockType: 'hologram' }, { id: 'stepper', blockType: 'stepper' }, ...contentBlocks],
});
const journey = (...screens: object[]) => ({ docs: [{ screens }] });
const optIn = step(button('request-notification-service'), button('next'));

const store = () => useMemberScopedOnboardingFlowStore.getState();

const run = (action: () => void = () => {}, ms = 500) =>
  act(async () => {
    action();
    await jest.advanceTimersByTimeAsync(ms);
  });
const press = (name: string) => run(() => fireEvent.press(screen.getByText(name)));

let app: ReturnType<typeof renderRouter>;

async function open(answer: Parameters<typeof serve>[0][string], from?: string) {
  serve({ [JOURNEY]: answer, 'GET market/GB/categories/v2': [category] });
  signIn('kit');
  app = renderRouter(
    {
      _layout: () => (
        <AppFrame>
          <Stack />
        </AppFrame>
      ),
      '(main)/_layout': () => <Stack />,
      '(main)/(tabs)/_layout': () => <Stack />,
      '(main)/(tabs)/index': () => <Text>Home</Text>,
      '(main)/my-quorvex': () => <Text>Account</Text>,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/onboarding-journey': OnboardingJourneyScreen,
    },
    { initialUrl: from ?? '/' },
  );
  const params = from ? { returnHref: toRouteParam(from) } : {};
  await run(() => router.push({ pathname: '/onboarding-journey', params }));
}

beforeEach(() => {
  useMemberScopedOnboardingFlowStore.setState({ hasSeenOnboardingFlow: false, selectedCategoriesAnswers: [] });
  jest.clearAllMocks();
  hasAskedForPush.mockResolvedValue(false);
});
afterEach(() => onlineManager.setOnline(true));

const silence = () => new Promise<never>(() => {});
const goOffline = () => {
  onlineManager.setOnline(false);
  return 503;
};

it.each([
  ['without a document', { docs: [] }, [], true],
  ['without steps', journey(), [], true],
  ['with a step that leads nowhere', journey(step(button('previous'), button('dance'))), [], true],
  ['that can’t be had', 500, [], true],
  ['that never comes', silence, [], false],
  ['in a dead spot', goOffline, [], false],
  ['whose last step has no end', journey(step(button('next'))), ['next'], true],
  ['that ends with the question for pushes', journey(optIn), ['request-notification-service'], true],
])('a journey %s ends on the home tab', async (_, answer, presses, isSeen) => {
  await open(answer);
  for (const name of presses) await press(name);
  if (answer === silence) await run(undefined, 9000);
  expect(app.getPathname()).toBe('/');
  expect(store().hasSeenOnboardingFlow).toBe(isSeen);
});

it('reports what the member likes, forgets it, and leads back to where it began', async () => {
  const words = [{ text: 'Your ', highlight: null, bold: null }, { text: 'taste' }]; // editors leave out what they can
  const heading = { id: 'h', blockType: 'heading', text: [{ children: words }] };
  const answers = { id: 'a', blockType: 'answers', answers: [{ ...food, partners: null }, { title: 'Nothing' }] };
  await open(
    journey(
      step(heading, button('next')),
      step(answers, button('next')),
      optIn,
      step({ ...button('finish'), variant: 'neon' }),
    ),
    '/my-quorvex',
  );
  const asked = sent.find(({ url }) => url?.endsWith('/app-journeys')); // editors write others, too
  expect(asked?.params.where).toMatchObject({ 'identifier.slug': { equals: 'app-onboarding' } });
  expect(screen.getByRole('header', { name: 'Your taste' })).toBeTruthy();
  expect(screen.getByTestId('stepper').children).toHaveLength(4);
  await press('next');
  await press('Food');
  await press('next');
  expect(tellMarketing).not.toHaveBeenCalled();
  let decide = (_: boolean) => {};
  const decision = new Promise<boolean>((resolve) => (decide = resolve));
  jest.spyOn(notificationService, 'requestPermissions').mockReturnValueOnce(decision);
  await press('request-notification-service');
  expect(screen.queryByText('finish')).toBeNull(); // the phone is still asking
  await run(() => decide(true));
  expect(screen.getByText('finish')).toBeTruthy();
  expect(tellMarketing.mock.calls).toEqual([['onboarding-flow-user-preferences', { categories: [food.categoryId] }]]);
  expect(trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({ contentType: 'onboarding survey', contentName: 'food', placement: 'food-drink' }),
  );
  await press('finish');
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/my-quorvex', false]);
  expect(store()).toMatchObject({ hasSeenOnboardingFlow: true, selectedCategoriesAnswers: [] });
  expect(tellMarketing).toHaveBeenCalledTimes(1);
});

it('passes over a question for pushes that was answered, and reports the choices also when nothing follows it', async () => {
  useMemberScopedOnboardingFlowStore.setState({ selectedCategoriesAnswers: [food] });
  hasAskedForPush.mockResolvedValue(true);
  await open(journey(step(button('next')), step(button('previous'), button('next')), optIn));
  await press('next');
  expect(screen.getByText('previous')).toBeTruthy();
  await press('next');
  expect(app.getPathname()).toBe('/');
  expect(tellMarketing).toHaveBeenCalledTimes(1);
});

it('holds the member until it’s over; the phone’s back button closes the app on the first step only', async () => {
  const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  await open(journey(step(button('next')), step(button('previous'), button('finish'))));
  const goBack = () => run(() => void listen.mock.calls.at(-1)?.[1]({} as never));
  await goBack();
  expect(exitApp).toHaveBeenCalledTimes(1);
  await press('next');
  await goBack();
  await run(() => router.dismissTo('/'));
  expect(exitApp).toHaveBeenCalledTimes(1);
  await press('previous');
  expect(screen.getByText('next')).toBeTruthy();
});
