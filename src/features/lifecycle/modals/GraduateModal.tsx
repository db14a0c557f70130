import { useEffect } from 'react';

import { Box, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { track } from '@/reporting';

import { ChoiceButton } from '../pieces/ChoiceButton';
import { GradModal } from '../pieces/GradModal';

const PLACEMENTS = {
  isGraduate: 'nexalume-modal-account-autoenrolled',
  willGraduate: 'nexalume-modal-account-expiring',
};

interface Props {
  variant: keyof typeof PLACEMENTS;
  onClose: () => void;
  /** Gets the place that events name. */
  onAboutNexalume: (placement: string) => void;
}

/** Greets a new graduate, or tells a student that they will become one by themselves. */
export function GraduateModal({ variant, onClose, onAboutNexalume }: Props) {
  const { t } = useTranslation();
  const placement = PLACEMENTS[variant];

  useEffect(() => {
    void track('content impression', {
      contentName: 'Enjoy your post-study adventures!',
      contentType: 'announcement',
      eventCategory: 'nexalume',
      placement,
      shoppable: 'non-shoppable',
    });
  }, [placement]);

  const texts =
    variant === 'isGraduate'
      ? (['ContentTerms.WelcomeToNexalume', 'ContentTerms.EnjoyPostStudyAdventures'] as const)
      : (['ContentTerms.NoActionRequiredAfterStudentExpiryGradutePath'] as const);

  return (
    <GradModal
      header={{
        title: t('ContentTerms.EnjoyPostStudyAdventures'),
        color: 'brand_acid_green',
        Icon: Icons.RocketIcon,
        iconSize: 50,
      }}
      color="background_secondary"
      onClose={onClose}
    >
      <Box minHeight={150} justifyContent="center" gap="s4">
        {texts.map((text) => (
          <Text key={text} variant="body" color="silver_dark" textAlign="center">
            {t(text)}
          </Text>
        ))}
      </Box>
      <Box gap="s2">
        <ChoiceButton label={t('AccountMarkupTerms.Thanks')} isPrimary onPress={onClose} />
        <ChoiceButton label={t('ContentTerms.ExploreNexalumeCTA')} onPress={() => onAboutNexalume(placement)} />
      </Box>
    </GradModal>
  );
}
