import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { readableVersion } from '@/config';
import type { PageParams } from '@/links';
import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { showAlert } from '@/platform/alert';
import { clipboard } from '@/platform/clipboard';

const copy = () =>
  void clipboard.copy(readableVersion).catch((error: unknown) => Logger.error('account', 'Version not copied', error));

/** Shows the app's version, and does so once for a link that asks for it. */
export function useVersionAlert() {
  const { t } = useTranslation();
  const { action } = useLocalSearchParams<'/my-quorvex'>();
  // Of this screen, not of the one that has the focus: at a launch that is still the one that waits for the link.
  const navigation = useNavigation<{ setParams: (params: PageParams<'/my-quorvex'>) => void }>();

  function showVersion() {
    showAlert({
      title: t('AppTerms.AppVersionTitle'),
      message: readableVersion,
      buttons: [{ text: t('ActionTerms.Copy'), onPress: copy }, { text: t('Terms.OKConfirmation') }],
    });
  }

  const answerLink = useEffectEvent(showVersion);
  useEffect(() => {
    if (action !== 'version') return;
    answerLink();
    navigation.setParams({ action: undefined });
  }, [action, navigation]);

  return showVersion;
}
