import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';

import { hrefToPath } from '@/links';
import { recorded } from '@/platform/stand-in';
import { renderScreen } from '@/testing/renderScreen';
import { aBenefit, uuid } from '@/testing/services';

import { TermsAndConditionsBottomSheet } from './TermsAndConditionsBottomSheet';

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('@gorhom/bottom-sheet/mock')); // the sheet is always open
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));

const push = jest.spyOn(router, 'push').mockImplementation(() => {});

it('tells all conditions, and leads to the brand’s own and to support', async () => {
  const onClose = jest.fn();
  await renderScreen(<TermsAndConditionsBottomSheet ref={null} benefitId={uuid('e', 1)} onClose={onClose} />, {
    answers: {
      [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1),
      [`GET market/GB/benefits/${uuid('e', 1)}/access-details`]: {
        positiveKeyTerms: ['On sale items too'],
        negativeKeyTerms: ['Not on gift cards'],
        termsAndConditions: 'One pair each, see www.shop.example/sizes',
        termsMode: 'linked',
        termsUrl: 'https://shop.example/terms',
      },
    },
  });
  for (const text of ['Benefit 1', 'On sale items too', 'Not on gift cards', /^One pair each/]) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  const scrolled = within(screen.UNSAFE_getByType(BottomSheetScrollView)); // they may be long
  expect(scrolled.getByText('Contact support')).toBeTruthy();
  for (const [link, address] of [
    ['www.shop.example/sizes', 'https://www.shop.example/sizes'],
    ['Full terms and conditions', 'https://shop.example/terms'],
  ] as const) {
    fireEvent.press(screen.getByText(link));
    expect(recorded.at(-1)?.args).toEqual({ address });
  }
  fireEvent.press(screen.getByText('Contact support'));
  expect(onClose).toHaveBeenCalled();
  expect(push.mock.calls.map(([href]) => hrefToPath(href))).toEqual([expect.stringMatching(/^\/webview\/.*support/)]);
});
