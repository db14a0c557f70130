import { ActivityIndicator } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { Box, Button, Text, useAnnouncement } from '@/design-system';
import { openOutside } from '@/links';
import { useTranslation } from '@/locales';

import { EnsureUser } from './EnsureUser';

function GiveawayActionError() {
  const { t } = useTranslation();
  const title = t('ErrorTerms.SmallProblem');
  const text = t('ErrorTerms.GiveawayEntryError');
  useAnnouncement(`${title}. ${text}`);
  return (
    <Box alignItems="center" gap="s2" padding="s1">
      <Text variant="error_semibold">{title}</Text>
      <Text variant="error" textAlign="center">
        {text}
      </Text>
    </Box>
  );
}

function ContactUsButton() {
  const { t } = useTranslation();
  return (
    <Button
      testID="contact-us-button"
      variant="secondary"
      accessibilityLabel={t('ActionTerms.ContactUs')}
      accessibilityHint={t('ActionTerms.ContactUs')}
      onPress={() => openOutside(`${WEB_BASE_URL}/support`)}
    >
      <Text variant="body_medium" textAlign="center">
        {t('ActionTerms.ContactUs')}
      </Text>
    </Button>
  );
}

interface GiveawayActionProps {
  onEnterGiveawayPress: () => void;
  /** The entry is on its way. */
  isLoading: boolean;
  error: Error | null;
}

export function GiveawayAction({ onEnterGiveawayPress, isLoading, error }: GiveawayActionProps) {
  const { t } = useTranslation();
  return (
    <Box justifyContent="center" gap="s1">
      {error && <GiveawayActionError />}
      <Box marginTop="s4" gap="s2">
        <EnsureUser authenticated verified>
          <Button
            variant="primary"
            accessibilityLabel={t('SANTerms.CompetitionEnterNowButton')}
            accessibilityState={{ busy: isLoading }}
            onPress={isLoading ? undefined : onEnterGiveawayPress}
          >
            {isLoading ? (
              <ActivityIndicator color="white" />
            ) : (
              <Text variant="body_semibold" color="white">
                {t('SANTerms.CompetitionEnterNowButton')}
              </Text>
            )}
          </Button>
          {error && <ContactUsButton />}
        </EnsureUser>
      </Box>
    </Box>
  );
}
