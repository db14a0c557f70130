import { Logger } from '@/logging';
import { EXPONEA_PROPERTIES, Exponea } from '@/reporting';

/** Whether the member's first card can be added. Once it's in the wallet, they are no longer eligible. */
export const APPLE_PAY_STATE = { UNSUPPORTED: 'unsupported', ELIGIBLE: 'eligible', INELIGIBLE: 'ineligible' } as const;

export type ApplePayState = (typeof APPLE_PAY_STATE)[keyof typeof APPLE_PAY_STATE];

/** The wallet as this phone has it: not at all. Members set it up on another device. */
export const ApplePay = {
  canMakePayments: async (): Promise<ApplePayState> => APPLE_PAY_STATE.UNSUPPORTED,

  async confirmApplePayCompletion() {
    await Exponea.setCustomerProperty(EXPONEA_PROPERTIES.applePayCompleted, true);
    Logger.info('applePay', 'confirmApplePayCompletion');
  },
};
