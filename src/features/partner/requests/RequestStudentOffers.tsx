import { Saveable } from '@/cards';
import { useGetSaved } from '@/data';
import { Box, Button, Spinner, Text, theme } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { useAuth } from '@/member';
import { track } from '@/reporting';

import { RequestCount } from './RequestCount';
import { requestBanner } from './requestBanner';
import { useStudentOfferRequest } from './useStudentOfferRequest';

interface Props {
  partnerId: string;
  partnerName: string;
  partnerCustomerLevel: number | undefined;
}

/** What the member sees after asking: how to hear of an answer. */
function Asked({ partnerId, partnerName, placement }: Omit<Props, 'partnerCustomerLevel'> & { placement: string }) {
  const { t } = useTranslation();
  const { data: isSaved } = useGetSaved({ select: (items) => items.some(({ id }) => id === partnerId) });
  return (
    <Box width="100%" gap="s6" paddingBottom="s2">
      <Text variant="body_medium" fontSize={14} lineHeight={20} color="slate_grey" renderTags>
        {isSaved
          ? t('RequestPartnerOffersTerms.EnrolledAndOptedInCopy', { partnerName })
          : t('PartnerPage.WantUpdatesWhenNewOfferHits', { brand: partnerName })}
      </Text>
      <Saveable type="brand" position="button" trackingPlacement={placement} brand={{ id: partnerId }} />
    </Box>
  );
}

/** Lets members ask a partner for offers for students. */
export function RequestStudentOffers({ partnerId, partnerName, partnerCustomerLevel }: Props) {
  const { t } = useTranslation();
  const { login } = useAuth();
  const isSignedIn = useIsSignedIn();
  const { kind, placement, ...banner } = requestBanner(partnerCustomerLevel);
  const { data, isLoading, ask } = useStudentOfferRequest({ kind, partnerId });
  const { total = 0, enrolled = false } = data ?? {};
  const ctaText = t(banner.ctaText);

  function request() {
    if (!isSignedIn) {
      login();
      return;
    }
    ask();
    void track('content interaction', {
      contentType: 'button',
      eventCategory: 'partner',
      contentName: ctaText,
      partnerId,
      placement,
      shoppable: 'non-shoppable',
      linkDestination: '',
    });
  }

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
              : t('RequestPartnerOffersTerms.Title', { partnerName })}
          </Text>
          {enrolled ? (
            <Asked partnerId={partnerId} partnerName={partnerName} placement={placement} />
          ) : (
            <Button variant="secondary" borderWidth={2} onPress={request}>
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
