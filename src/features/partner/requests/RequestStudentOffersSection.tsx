import { Saveable } from '@/cards';
import { useGetSaved } from '@/data';
import { Box, Button, Spinner, Text, theme } from '@/design-system';
import { useTranslation } from '@/locales';

import { RequestCount } from './RequestCount';

interface Partner {
  partnerId: string;
  partnerName: string;
  /** Names the banner in reports. */
  placement: string;
}

interface Props extends Partner {
  isLoading: boolean;
  /** Members who have asked. */
  total: number;
  /** This member has asked. */
  enrolled: boolean;
  ctaText: string;
  onRequest: () => void;
}

/** What the member sees after asking: how to hear of an answer. */
function Asked({ partnerId, partnerName, placement }: Partner) {
  const { t } = useTranslation();
  const { data: isSaved } = useGetSaved({ select: (items) => items.some(({ id }) => id === partnerId) });
  return (
    <Box width="100%" gap="s6" paddingBottom="s2">
      <Text variant="body_medium" fontSize={14} lineHeight={20} color="slate_grey" renderTags>
        {isSaved
          ? t('RequestPartnerOffersTerms.EnrolledAndOptedInCopy', { partnerName })
          : t('PartnerPage.WantUpdatesWhenNewOfferHits', { brand: partnerName })}
      </Text>
      <Saveable
        type="brand"
        position="button"
        trackingPlacement={placement}
        brand={{ id: partnerId, displayName: partnerName }}
      />
    </Box>
  );
}

export function RequestStudentOffersSection({ isLoading, total, enrolled, ctaText, onRequest, ...partner }: Props) {
  const { t } = useTranslation();
  return (
    <Box
      testID="request-student-offers"
      marginTop="s2"
      paddingVertical="s6"
      paddingHorizontal="s4"
      gap="s4"
      borderRadius={8}
      backgroundColor="white"
      style={{ boxShadow: theme.elevations[2] }}
    >
      {isLoading ? (
        <Spinner style={{ backgroundColor: theme.colors.white }} />
      ) : (
        <>
          <Text variant="sub_title_medium" color="slate_grey" fontSize={enrolled ? 18 : 20} lineHeight={26}>
            {enrolled
              ? t('RequestPartnerOffersTerms.EnrolledTitle')
              : t('RequestPartnerOffersTerms.Title', { partnerName: partner.partnerName })}
          </Text>
          {enrolled ? (
            <Asked {...partner} />
          ) : (
            <Button variant="secondary" borderWidth={2} onPress={onRequest}>
              <Text variant="button_medium" color="black" lineHeight={22}>
                {ctaText}
              </Text>
            </Button>
          )}
          <RequestCount total={total} />
        </>
      )}
    </Box>
  );
}
