import { type ReactNode, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { Box, Button, type ButtonProps, Text, type ThemeColorName, theme, useNow } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { getDaysTillDate, useFlag, useGetMemberAccount, useMemberScopedGraduatedModalStore } from '@/member';
import { track } from '@/reporting';

import type { SectionHost } from '../section';

const LABEL_LINE_HEIGHT = 17;

const report = (contentName: string) =>
  void track('content interaction', {
    eventCategory: 'reverification',
    contentType: 'button',
    placement: 'reverify-banner',
    shoppable: 'non-shoppable',
    linkDestination: '',
    contentName,
  });

type ActionProps = Pick<ButtonProps, 'variant' | 'onPress'> & {
  color: ThemeColorName;
  children: ReactNode;
  onWrap: () => void;
};

function Action({ variant, color, onPress, onWrap, children }: ActionProps) {
  const noticeWrap = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > LABEL_LINE_HEIGHT * 1.5) onWrap();
  };
  return (
    <Button variant={variant} onPress={onPress} flex={1} paddingHorizontal="s4" paddingVertical="s2">
      <Text
        variant="button_medium"
        color={color}
        textAlign="center"
        lineHeight={LABEL_LINE_HEIGHT}
        allowFontScaling={false}
        onLayout={noticeWrap}
      >
        {children}
      </Text>
    </Button>
  );
}

/** Tells members that their status is about to end, and what they can do. */
export function LifecycleManagementSectionHome({ onOpen }: Pick<SectionHost<undefined>, 'onOpen'>) {
  const { t } = useTranslation();
  const { data: account } = useGetMemberAccount();
  const hasGraduates = useFlag('graduates', false);
  const { setCloseHomeScreenComponent, setShowWillBecomeGradModal } = useMemberScopedGraduatedModalStore();
  const [isStacked, setIsStacked] = useState(false);
  const stack = () => setIsStacked(hasGraduates);
  const daysLeft = Math.max(0, getDaysTillDate(account?.expires, useNow()));

  function close() {
    setCloseHomeScreenComponent(true);
    report('reverify-dismiss');
  }

  function savePostStudy() {
    setShowWillBecomeGradModal(true);
    report('save post-study');
  }

  function handleReverify() {
    report('reverify as student');
    onOpen({ pathname: '/verify', params: { action: 'reverify' } });
  }

  return (
    <Box
      marginHorizontal="s4"
      marginVertical="s8"
      padding="s5"
      borderRadius={8}
      backgroundColor="white"
      style={{ boxShadow: '0 0 5px 0 rgba(0, 0, 0, 0.2)' }}
    >
      <Box flexDirection="row" alignItems="center" gap="s2">
        <Box
          width={36}
          height={36}
          borderRadius={999}
          alignItems="center"
          justifyContent="center"
          backgroundColor="excitement"
        >
          <Icons.ExpiredIcon color={theme.colors.nero} width={24} height={24} />
        </Box>
        <Text variant="body_large_semibold" color="silver_dark" fontSize={16} flex={1} style={{ paddingEnd: 30 }}>
          {t('ContentTerms.StudentStatusExpiringInXDays', { X: daysLeft })}
        </Text>
        <Button
          testID="close-modal-button"
          accessibilityLabel={t('ActionTerms.Close')}
          onPress={close}
          hitSlop={12}
          position="absolute"
          end={0}
          top={theme.spacing.s0_5}
          width={24}
          height={24}
          zIndex={1}
        >
          <Icons.CancelIcon color="black" width={20} height={20} />
        </Button>
      </Box>
      <Box
        flexDirection={isStacked ? 'column-reverse' : 'row'}
        justifyContent={hasGraduates ? 'center' : 'flex-end'}
        alignItems="stretch"
        gap="s2"
        marginTop="s4"
      >
        {hasGraduates && (
          <Action variant="secondary" color="black" onPress={savePostStudy} onWrap={stack}>
            {t('ActionTerms.SavePostStudy')}
          </Action>
        )}
        <Action variant="secondary_filled" color="white" onPress={handleReverify} onWrap={stack}>
          {t('AccountTerms.AccountReverifyAsStudentCTA')}
        </Action>
      </Box>
    </Box>
  );
}
