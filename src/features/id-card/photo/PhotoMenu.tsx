import type { RefObject } from 'react';

import { BottomSheetModalComponent, type BottomSheetHandleRef, Box, Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';

import { CAMERA, LIBRARY, type Source } from './useImageSelection';

interface ChoiceProps {
  text: string;
  onPress: () => void;
}

const Choice = ({ text, onPress }: ChoiceProps) => (
  <Button minHeight={56} justifyContent="center" paddingHorizontal="s4" onPress={onPress}>
    <Text variant="body">{text}</Text>
  </Button>
);

interface Props {
  ref: RefObject<BottomSheetHandleRef | null>;
  onChoose: (source: Source) => void;
}

/** Asks where a member's photo is to come from. */
export function PhotoMenu({ ref, onChoose }: Props) {
  const { t } = useTranslation();
  const close = () => ref.current?.dismiss();

  function choose(source: Source) {
    close();
    onChoose(source);
  }

  return (
    <BottomSheetModalComponent ref={ref} handleComponent={null}>
      <Box paddingVertical="s2">
        <Text variant="body" color="secondary" padding="s4" accessibilityRole="header">
          {t('AccountTerms.EditPhotoInstruction')}
        </Text>
        {[LIBRARY, CAMERA].map((source) => (
          <Choice key={source.source} text={t(source.option)} onPress={() => choose(source)} />
        ))}
        <Choice text={t('ActionTerms.Cancel')} onPress={close} />
      </Box>
    </BottomSheetModalComponent>
  );
}
