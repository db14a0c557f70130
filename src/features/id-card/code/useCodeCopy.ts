import { useEffect, useState } from 'react';

import { announce } from '@/design-system';
import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { clipboard } from '@/platform/clipboard';

const CONFIRMATION_MS = 2200;

/** Copies the printed code, and says so for a moment. */
export function useCodeCopy(code: string | undefined, displayUntil: string | undefined) {
  const { t } = useTranslation();
  const [isCodeCopyPressed, setIsPressed] = useState(false);
  const [copied, setCopied] = useState<{ code: string }>();
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(undefined), CONFIRMATION_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  async function handleCodeCopy() {
    if (!code) return;
    try {
      await clipboard.copy(code);
      setCopied({ code });
      announce(t('Terms.Copied')); // nobody hears what's drawn
    } catch (error) {
      Logger.error('useCodeCopy', 'Error copying code', error);
      announce(t('ErrorTerms.RetryCopy'));
    }
  }

  return {
    isReady: Boolean(code && displayUntil),
    copyConfirmationText: t('Terms.Copied'),
    /** Another code, or none, ends it at once. */
    showCopyConfirmation: copied !== undefined && copied.code === code,
    isCodeCopyPressed,
    handleCodeCopyPress: () => void handleCodeCopy(),
    handleCodeCopyPressIn: () => setIsPressed(true),
    handleCodeCopyPressOut: () => setIsPressed(false),
  };
}
