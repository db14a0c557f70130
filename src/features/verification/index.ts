export type { VerificationAction } from './verificationTypes';
export { Verify } from './Verify';
