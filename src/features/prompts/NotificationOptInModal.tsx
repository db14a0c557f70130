import { useEffect } from 'react';

import { Box, Button, Modal, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { useMemberScopedModalStore } from '@/member';
import { notificationService, track } from '@/reporting';

import { PromptCard } from './PromptCard';

const REASONS = [
  [Icons.GiftIcon, 'ContentTerms.FindOutIfGiveawayWinner'],
  [Icons.NotificationTimeIcon, 'ContentTerms.NeverMissOutOnNewLimitedTimeGiveaways'],
  [Icons.HeartIcon, 'ContentTerms.UpdatesWhenSavedOffersAreBoostedOrEnding'],
] as const;

const placed = { eventCategory: 'content', placement: 'push-optin-modal', shoppable: 'non-shoppable' };

const trackPress = (contentName: string) =>
  void track('content interaction', { ...placed, contentName, contentType: 'button', linkDestination: '' });

const close = () => useMemberScopedModalStore.getState().closeModal();

async function turnOn() {
  trackPress('turn on notification');
  try {
    // The system asks only once; after that its settings are the only way.
    if (await notificationService.checkHasRequestedPermissions())
      await notificationService.openAppNotificationSettings();
    else await notificationService.requestPermissions();
  } catch (error) {
    Logger.error('NotificationOptInModal', 'The settings did not open', error);
    return;
  }
  const permission = await notificationService.getNotificationPermissionStatus();
  if (permission?.granted) void track('marketing decision', { label: 'push' });
  close();
}

function remindLater() {
  trackPress('remind me later');
  close();
}

export function NotificationOptInModal() {
  const { t } = useTranslation();

  useEffect(() => {
    void track('content impression', {
      ...placed,
      contentName: 'Dont miss out',
      contentType: 'message',
      isSaveable: 'FALSE',
    });
  }, []);

  return (
    <Modal>
      <PromptCard testID="notification-opt-in-modal" title={t('ContentTerms.NeverMissAnOfferOrGiveaway')}>
        <Box gap="s5" paddingHorizontal="s6" paddingVertical="s6">
          {REASONS.map(([Icon, text]) => (
            <Box key={text} flexDirection="row" alignItems="center" gap="s4">
              <Icon color={theme.colors.success} width={24} height={24} />
              <Text variant="body" color="secondary" flex={1} minWidth={0}>
                {t(text)}
              </Text>
            </Box>
          ))}
        </Box>
        <Box gap="s2" paddingHorizontal="s6" paddingBottom="s4">
          <Button
            variant="primary"
            testID="turn-on-notifications-button"
            paddingHorizontal="s4"
            paddingVertical="s2"
            onPress={() => void turnOn()}
          >
            <Text variant="body_semibold" color="white" textAlign="center">
              {t('AppTerms.NotificationsTurnedOn')}
            </Text>
          </Button>
          <Button variant="text" minHeight={44} testID="remind-me-later-button" onPress={remindLater}>
            <Text variant="body_bold" color="secondary" textAlign="center">
              {t('AccountMarkupTerms.RemindMeLater')}
            </Text>
          </Button>
        </Box>
      </PromptCard>
    </Modal>
  );
}
