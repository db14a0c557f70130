import { type ThemeColorName, theme } from '@/design-system';
import { type TextKey, type Translate, useTranslation } from '@/locales';
import { type MemberAccount, defaultLocaleOf, useAuthStore } from '@/member';

export interface IdCardProps {
  name: string;
  state: MemberAccount['state'];
  /** Address of the member's photo. */
  avatar?: string;
  institution: string;
  /** When the verified status ends, as an ISO date and time; may be empty. */
  expires: string;
  isGraduate: boolean;
  /** Has a tap or a swipe turn the card over. */
  enableCardFlip?: boolean;
  /** Has the card move by itself once, to show that it can be moved. */
  enableIntroWiggle?: boolean;
  /** No page scrolls under the card, so it also follows a finger up and down. */
  isAlone?: boolean;
}

type Status = Pick<IdCardProps, 'state' | 'isGraduate'>;

const NOT_VERIFIED: [TextKey, ThemeColorName] = ['AccountTerms.IDCardNotVerifiedState', 'excitement'];

function badgeOf({ state, isGraduate }: Status): [TextKey, ThemeColorName] {
  switch (state) {
    case 'Verified':
      return isGraduate
        ? ['AccountTerms.IDCardGraduateState', 'off_white']
        : ['Terms.VerifiedStudent', 'brand_spring_green'];
    case 'Expired':
      return ['FormTerms.Expired', 'excitement'];
    default:
      return NOT_VERIFIED;
  }
}

const LONG_DATE = { day: 'numeric', month: 'long', year: 'numeric' } as const;

export interface Expiry {
  label: string;
  date?: string;
}

/** Nothing for a date that can't be read: a card without a date is better than one with a wrong one. */
function expiryOf(
  t: Translate,
  { state, isGraduate, expires, region }: Status & { expires: string; region: string },
): Expiry | undefined {
  if (state === 'Expired' && !isGraduate) return { label: t('SANTerms.BenefitCardExpiredLabel') };
  const lastDay = new Date(expires);
  if (state !== 'Verified' || Number.isNaN(lastDay.getTime())) return undefined;
  // Whoever stands at the till reads it, whatever language the phone speaks.
  const date = lastDay.toLocaleDateString(defaultLocaleOf(region), LONG_DATE);
  if (!isGraduate) return { label: t('Terms.VerifiedUntil'), date };
  // The date stands behind the label in letters of its own, so its place in the sentence stays empty.
  return { label: t('AccountTerms.IDCardGraduateExpiry', { date: '' }).trim(), date };
}

/** What the card says of the member's status. */
export function useIdCardProps({ name, expires, ...status }: Status & Pick<IdCardProps, 'name' | 'expires'>) {
  const { t } = useTranslation();
  const [text, color] = badgeOf(status);
  const badgeProps = { text: t(text), backgroundColor: theme.colors[color] };
  const region = useAuthStore((store) => store.userRegion);
  const expiry = expiryOf(t, { ...status, expires, region });
  const until = expiry && [expiry.label, expiry.date].filter(Boolean).join(' ');
  /** For screen readers, which see nothing of the drawing. */
  const sentence = [...new Set([name, badgeProps.text, until])].filter(Boolean).join(', ');
  return { badgeProps, expiry, sentence };
}
