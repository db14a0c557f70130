import { onlineManager } from '@tanstack/react-query';
import { fireEvent, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { Text } from 'react-native';
import { Path } from 'react-native-svg';

import type { Benefit } from '@/data';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, requests, sent, uuid } from '@/testing/services';
import { followMember, useMemberScopedModalStore } from '@/member';
import { apiClient } from '@/network';
import { notificationService, segment } from '@/reporting';

import { benefitToSaveableBenefitProps } from './benefitToSaveableBenefitProps';
import { Saveable } from './Saveable';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const permission = jest.spyOn(notificationService, 'getNotificationPermissionStatus');

const perk = aBenefit(1, { content: { subdomain: 'larkfield' } });
const offer = aBenefit(2, { type: 'offer' });
const partnerId = uuid('a', 1);
const savedItem = (id: string, type: string) => ({ id, type, createdAt: '2026-01-01T00:00:00.000Z' });

type Item = typeof perk | 'brand';

let member: string | undefined;

async function show(item: Item, savedItems: object[] = [], props: object = {}) {
  const answers = {
    'GET saved/saved-items': savedItems,
    ...Object.fromEntries(['perks', 'offers', 'brands'].map((kind) => [`POST saved/${kind}`, {}])),
    ...Object.fromEntries(
      ['perks', `offers/${offer.id}`, `brands/${partnerId}`].map((path) => [`DELETE saved/${path}`, {}]),
    ),
  };
  trackEvent.mockClear();
  useMemberScopedModalStore.getState().closeModal();
  const saveable =
    item === 'brand'
      ? { type: item, brand: { id: partnerId, displayName: 'Brand 1' } }
      : { type: 'benefit' as const, benefit: benefitToSaveableBenefitProps(item as Benefit) };
  await renderScreen(
    <Saveable {...saveable} {...props}>
      <Text>the card</Text>
    </Saveable>,
    { answers, member },
  );
}

const heart = () => screen.getByTestId('save-button');
function isSaved() {
  const { selected } = heart().props.accessibilityState;
  expect(screen.UNSAFE_getByType(Path).props.fill !== 'transparent').toBe(selected);
  expect(heart()).toHaveAccessibleName(selected ? /^Remove from saved, B/ : /^Save, B/);
  return selected;
}
const reported = () => trackEvent.mock.calls.map(([{ contentType }]) => contentType);
const openModal = () => useMemberScopedModalStore.getState().modal;

async function press() {
  requests.length = 0;
  sent.length = 0;
  fireEvent.press(heart());
  await settle();
}

beforeAll(followMember);
beforeEach(() => {
  member = 'ada';
  permission.mockResolvedValue({ granted: true } as never);
});

it.each<[string, Item, object[], string[], string[]]>([
  [
    'a perk goes in with its brand',
    perk,
    [],
    ['POST saved/perks', 'POST saved/brands'],
    ['save offer', 'auto-save brand'],
  ],
  ['an offer too', offer, [], ['POST saved/offers', 'POST saved/brands'], ['save offer', 'auto-save brand']],
  [
    'a perk leaves without its brand, also one that was saved as an offer, too',
    perk,
    ['PERK', 'OFFER'].map((type) => savedItem(perk.id, type)),
    ['DELETE saved/perks'],
    ['unsave offer'],
  ],
  ['an offer too', offer, [savedItem(offer.id, 'OFFER')], [`DELETE saved/offers/${offer.id}`], ['unsave offer']],
  ['a brand goes in alone', 'brand', [], ['POST saved/brands'], ['save brand']],
  [
    'a brand leaves, also one that came with an offer',
    'brand',
    [{ ...savedItem(partnerId, 'BRAND'), isAutoSaved: true }],
    [`DELETE saved/brands/${partnerId}`],
    ['unsave brand'],
  ],
])('%s (%#)', async (_, item, savedItems, requested, events) => {
  await show(item, savedItems);
  const wasSaved = savedItems.length > 0;
  expect(isSaved()).toBe(wasSaved);
  await press();
  expect(isSaved()).toBe(!wasSaved);
  expect(requests).toEqual(requested);
  expect(reported()).toEqual(events);
  expect(openModal()).toBeUndefined();
});

it.each<[string, Item, string]>([
  ['an offer', perk, 'Save'],
  ['a brand', 'brand', 'Save brand'],
])('a button says in words whether it has saved %s', async (_, item, text) => {
  await show(item, [], { position: 'button' });
  expect(screen.queryByText('the card')).toBeNull();
  expect(heart()).toHaveTextContent(text, { exact: true });
  await press();
  expect(heart()).toHaveTextContent('Saved', { exact: true });
});

it('tells the service what was meant', async () => {
  await show(perk);
  await press();
  expect(sent.map(({ data }) => JSON.parse(data))).toMatchObject([
    { id: perk.id, subdomain: 'larkfield' },
    { brandId: partnerId, isAutoSaved: true },
  ]);
  await show(perk, [savedItem(perk.id, 'PERK')]);
  await press();
  expect(JSON.parse(sent[0]?.data)).toMatchObject({ id: perk.id, subdomain: 'larkfield' });
  await show(offer);
  await press();
  expect(JSON.parse(sent[0]?.data)).toEqual({ offerId: offer.id });
  await show('brand');
  await press();
  expect(JSON.parse(sent[0]?.data)).toEqual({ brandId: partnerId, isAutoSaved: false });
});

it('tries also in a dead spot, and turns back when nothing comes of it', async () => {
  await show('brand');
  onlineManager.setOnline(false);
  apiClient.defaults.adapter = async (config) => {
    requests.push(`${config.method} without a network`);
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  };
  await press();
  expect(requests).toEqual(['post without a network']);
  expect(isSaved()).toBe(false);
  onlineManager.setOnline(true);
});

it('asks visitors to sign in, and saves nothing', async () => {
  member = undefined;
  await show(perk);
  await press();
  expect(openModal()).toBe('sign-in');
  expect([requests, reported()]).toEqual([[], []]);
});

it('saves at once, also while the phone doesn’t say whether it may notify', async () => {
  permission.mockReturnValue(new Promise(() => {}));
  await show(perk);
  await press();
  expect(isSaved()).toBe(true);
});

it('asks about notifications after saving, once a day, unless the caller asks itself', async () => {
  permission.mockResolvedValue({ granted: false } as never);
  await show(perk, [], { disableOptInNotification: true });
  await press();
  expect(openModal()).toBeUndefined();
  await show(offer);
  await press();
  expect(openModal()).toBe('notification-opt-in');
  await show(perk);
  await press();
  expect(openModal()).toBeUndefined();
});

it('leaves a card alone when there is nothing to save', async () => {
  await show(aBenefit(3, { type: 'competition' }));
  expect(screen.getByText('the card')).toBeTruthy();
  expect(screen.queryByTestId('save-button')).toBeNull();
});
