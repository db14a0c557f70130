import { useRouter } from 'expo-router';
import type { ComponentType } from 'react';
import { ScrollView } from 'react-native';

import { Box, Button, SectionBackground, Text, theme, useInsets } from '@/design-system';
import { type IconProps, Icons } from '@/design-system/icons';
import { type TextKey, useTranslation } from '@/locales';
import { useAuth } from '@/member';

const { colors } = theme;

function Reason({ Icon, text }: { Icon: ComponentType<IconProps>; text: TextKey }) {
  const { t } = useTranslation();
  return (
    <Box flexDirection="row" alignItems="center" gap="s4">
      <Icon width={24} height={24} color={colors.success} />
      <Text variant="body_medium" color="secondary" lineHeight={22} flexShrink={1}>
        {t(text)}
      </Text>
    </Box>
  );
}

/** Says what saving is good for, to visitors and to members who haven't saved anything. */
export function AnonOrNoSavedSection({ isAuthenticated }: { isAuthenticated: boolean }) {
  const { t } = useTranslation();
  const router = useRouter();
  const { login } = useAuth();
  const { top, bottom } = useInsets();
  return (
    <ScrollView
      style={{ backgroundColor: colors.background_default }}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
    >
      <SectionBackground backgroundColor="background_secondary" trailingArcBackgroundColor="background_default">
        <Box alignItems="center" paddingTop="s9" style={{ marginTop: top }}>
          <Icons.HeartExploded width={57} height={63} color={colors.success} />
          <Text
            variant="body_large_semibold"
            color="secondary"
            textAlign="center"
            accessibilityRole="header"
            paddingHorizontal="s8"
            paddingTop="s5"
            paddingBottom="s9"
          >
            {t(isAuthenticated ? 'MemberSavedTerms.Explain1' : 'MemberSavedTerms.SignedOutSavedText')}
          </Text>
        </Box>
      </SectionBackground>
      <Box variant="constrainMaxWidth" paddingTop="s9" paddingBottom="s13" gap="s8">
        <Reason Icon={Icons.HomeSecondaryIcon} text="MemberSavedTerms.Explain2" />
        <Reason Icon={Icons.EmojiIcon} text="MemberSavedTerms.Explain4" />
      </Box>
      <Box alignItems="center">
        <Button
          variant="secondary_filled"
          width={220}
          minHeight={48}
          onPress={() => (isAuthenticated ? router.push('/') : login())}
        >
          {t(isAuthenticated ? 'MemberSavedTerms.MemberCta' : 'MemberSavedTerms.AnonCta')}
        </Button>
      </Box>
    </ScrollView>
  );
}
