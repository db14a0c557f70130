import { Arc, Box, Button, Text, isSmallDevice, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

const { black } = theme.colors;

const SMALL = { heading: { fontSize: 24, lineHeight: 30 }, check: 20 };
const LARGE = { heading: { fontSize: 28, lineHeight: 32 }, check: 24 };

const REASONS = [
  'ContentTerms.LandingPageTagLineOne',
  'AccountTerms.JoinCardTagLineThree',
  'AccountTerms.JoinCardTagLineTwo',
] as const;

/** Invites whoever has no account yet. */
export function JoinCard({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const size = isSmallDevice() ? SMALL : LARGE;
  return (
    <Box width="100%" maxWidth={500} alignSelf="center">
      <Box
        flex={1}
        width="100%"
        borderRadius={16}
        overflow="hidden"
        backgroundColor="background_secondary"
        style={{ boxShadow: theme.elevations[4] }}
      >
        <Box alignItems="center" backgroundColor="white">
          <Box
            width={70}
            height={70}
            borderRadius={35}
            marginTop="s6"
            alignItems="center"
            justifyContent="center"
            backgroundColor="brand_lemon_yellow"
          >
            <Icons.UnlockedPadlockIcon color={black} width={40} height={40} />
          </Box>
          <Box paddingTop="s5" paddingBottom="s4" paddingHorizontal="s6">
            <Text
              variant="heavy"
              {...size.heading}
              textAlign="center"
              numberOfLines={3}
              adjustsFontSizeToFit
              accessibilityRole="header"
            >
              {t('AccountTerms.JoinCardHeader')}
            </Text>
          </Box>
          <Arc fill="background_secondary" />
        </Box>
        <Box gap="s5" marginHorizontal="s6" marginTop="s1" paddingEnd="s11">
          {REASONS.map((reason) => (
            <Box key={reason} flexDirection="row" alignItems="center">
              <Icons.CheckFilled color={black} width={size.check} height={size.check} />
              <Text variant="body_medium" fontSize={16} lineHeight={24} flexShrink={1} paddingHorizontal="s3">
                {t(reason)}
              </Text>
            </Box>
          ))}
        </Box>
        <Box marginTop="s6" marginBottom="s7" marginHorizontal="s8">
          <Button variant="primary" onPress={onPress}>
            <Text variant="body_semibold" color="white" lineHeight={25} textAlign="center">
              {t('AccountTerms.JoinCardJoinButton')}
            </Text>
          </Button>
        </Box>
      </Box>
    </Box>
  );
}
