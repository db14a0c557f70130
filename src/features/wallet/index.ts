export { ApplePay } from './ApplePay';
export { ApplePayButton } from './ApplePayButton';
export { ApplePayScreen } from './ApplePayScreen';
export { WalletStack } from './WalletStack';
export { useApplePayCampaign, useApplePayInvoker } from './useApplePayInvoker';
