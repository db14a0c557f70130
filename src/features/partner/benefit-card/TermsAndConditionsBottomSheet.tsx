import { router } from 'expo-router';
import type { Ref } from 'react';

import { WEB_BASE_URL } from '@/config';
import { useGetBenefit, useGetBenefitAccessDetails } from '@/data';
import { BottomSheetModalComponent, type BottomSheetHandleRef, Box, Button, Text, theme } from '@/design-system';
import { openOutside, webViewHref } from '@/links';
import { useTranslation } from '@/locales';

import { ConditionLabel } from './ConditionLabel';
import { keyTermsOf } from './keyTerms';

interface Props {
  benefitId: string;
  /** Has to close the sheet. */
  onClose: () => void;
}

function TermsAndConditions({ benefitId, onClose }: Props) {
  const { t } = useTranslation();
  const { data: benefit } = useGetBenefit({ benefitId });
  const { data: details } = useGetBenefitAccessDetails({ benefitId });
  const keyTerms = keyTermsOf(details);
  const { termsAndConditions, termsMode, termsUrl } = details ?? {};

  function askForHelp() {
    onClose();
    router.push(webViewHref(`${WEB_BASE_URL}/support`, { title: t('AccountMarkupTerms.SupportButton') }));
  }

  return (
    <Box padding="s6">
      <Text variant="sub_title_medium" color="secondary" accessibilityRole="header">
        {t('Terms.TermsAndConditions')}
      </Text>
      <Text variant="headline" marginTop="s2" marginBottom="s6">
        {benefit?.displayName}
      </Text>
      {keyTerms.length > 0 && (
        <Box gap="s2" marginBottom="s6">
          {keyTerms.map((term) => (
            <ConditionLabel key={term.type + term.label} {...term} />
          ))}
        </Box>
      )}
      {termsAndConditions && (
        <Text variant="body" marginBottom="s6" formatLinks>
          {termsAndConditions}
        </Text>
      )}
      {termsMode === 'linked' && termsUrl && /^https?:/.test(termsUrl) && (
        <Text variant="link" marginBottom="s6" accessibilityRole="link" onPress={() => openOutside(termsUrl)}>
          {t('Terms.TermsAndConditionsButton')}
        </Text>
      )}
      <Text variant="body" marginBottom="s2">
        {t('SupportTerms.TermsProblemText')}
      </Text>
      <Button variant="secondary" width="100%" onPress={askForHelp}>
        <Text variant="body_semibold">{t('SupportTerms.TermsGetSupportCTA')}</Text>
      </Button>
    </Box>
  );
}

/** The full terms of a benefit. */
export function TermsAndConditionsBottomSheet({ ref, ...props }: Props & { ref: Ref<BottomSheetHandleRef> }) {
  return (
    <BottomSheetModalComponent ref={ref} isScrollableContent handleIndicatorStyle={indicator}>
      <TermsAndConditions {...props} />
    </BottomSheetModalComponent>
  );
}

const indicator = {
  width: 36,
  height: 5,
  borderRadius: 5,
  marginTop: theme.spacing.s4,
  backgroundColor: theme.colors.silver_main,
};
