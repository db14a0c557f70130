import { useRouter } from 'expo-router';
import type { ComponentType } from 'react';

import { Box, Button, CentredPage, Notice, Text, theme, useInsets } from '@/design-system';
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
    <CentredPage style={{ paddingTop: top, paddingBottom: bottom }}>
      <Notice
        isPageTitle
        icon={<Icons.HeartExploded width={57} height={63} color={colors.success} />}
        title={t(isAuthenticated ? 'MemberSavedTerms.Explain1' : 'MemberSavedTerms.SignedOutSavedText')}
      >
        <Box gap="s4">
          <Reason Icon={Icons.HomeSecondaryIcon} text="MemberSavedTerms.Explain2" />
          <Reason Icon={Icons.EmojiIcon} text="MemberSavedTerms.Explain4" />
        </Box>
        <Button
          variant="secondary_filled"
          paddingHorizontal="s8"
          marginTop="s4"
          onPress={() => (isAuthenticated ? router.push('/') : login())}
        >
          {t(isAuthenticated ? 'MemberSavedTerms.MemberCta' : 'MemberSavedTerms.AnonCta')}
        </Button>
      </Notice>
    </CentredPage>
  );
}
