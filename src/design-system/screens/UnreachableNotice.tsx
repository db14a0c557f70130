import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { PATIENCE_MS } from '@/config';
import { useTranslation } from '@/locales';

import { Button } from '../controls';
import { useIsOverdue } from '../hooks';
import { Notice } from './Notice';

interface Props {
  /** The button turns until this has ended. */
  onRetry: () => unknown;
}

function useRetry(onRetry: Props['onRetry']) {
  const [attempt, setAttempt] = useState<Promise<unknown>>();
  const isOverdue = useIsOverdue(attempt !== undefined, PATIENCE_MS.anotherTry, attempt);

  function retry() {
    const next = Promise.allSettled([onRetry()]);
    setAttempt(next);
    void next.then(() => setAttempt((current) => (current === next ? undefined : current)));
  }

  return { retry, isTrying: attempt !== undefined && !isOverdue };
}

/** For a start in a dead spot with nothing kept from an earlier one. */
export function UnreachableNotice({ onRetry }: Props) {
  const { t } = useTranslation();
  const { retry, isTrying } = useRetry(onRetry);
  return (
    // Said anew after each try in vain.
    <Notice isAnnounced={!isTrying} title={t('ErrorTerms.SmallProblem')} text={t('ErrorTerms.RetryCopy')}>
      <Button
        variant="secondary_filled"
        paddingHorizontal="s8"
        accessibilityLabel={t('ActionTerms.TryAgain')}
        accessibilityState={{ busy: isTrying }}
        onPress={isTrying ? undefined : retry}
      >
        {isTrying ? <ActivityIndicator size="small" color="white" /> : t('ActionTerms.TryAgain')}
      </Button>
    </Notice>
  );
}
