import { type Benefit, calculateUTCTimespanFromNow, useMemberScopedGiveawayEntryStore } from '@/data';
import { Tag, useNow } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import { useExpiresOnText } from '../tags';

/** Invites to enter, tells when the draw of an entered giveaway is, or asks whether the member has won. */
export function GiveawayTag({ benefit }: { benefit?: Pick<Benefit, 'id' | 'endDate'> }) {
  const { t } = useTranslation();
  const { calculateExpiresOnText } = useExpiresOnText();
  const now = useNow();
  const isEntered = useMemberScopedGiveawayEntryStore(({ entries }) =>
    Boolean(benefit && entries.includes(benefit.id)),
  );
  const endDate = benefit?.endDate;
  if (!endDate || Number.isNaN(Date.parse(endDate))) return null;

  const tag = { backgroundColor: 'brand_acid_green' } as const;
  if (calculateUTCTimespanFromNow(endDate, now) <= 0) {
    return isEntered ? <Tag {...tag} Icon={Icons.NotificationBellIcon} text={t('AppTerms.DidYouWin')} /> : null;
  }
  if (!isEntered) return <Tag {...tag} Icon={Icons.GiftIcon} text={t('SANTerms.CompetitionEnterNowButton')} />;
  return <Tag {...tag} Icon={Icons.Timer} text={calculateExpiresOnText(endDate) ?? ''} />;
}
