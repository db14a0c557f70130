import { Text, theme } from '@/design-system';
import { useTranslation } from '@/locales';

import { SaveButton, type SaveButtonProps } from './SaveButton';

export type SaveTextButtonProps = Pick<
  SaveButtonProps,
  'itemId' | 'itemName' | 'isSaved' | 'onPress' | 'accessibilityHint' | 'ref'
>;

const besideText = { paddingHorizontal: theme.spacing.s8 };

export function SaveableOfferButton(props: SaveTextButtonProps) {
  const { t } = useTranslation();
  return (
    <SaveButton {...props} buttonVariant="secondary">
      <Text variant="button_medium" paddingStart="s1">
        {t(props.isSaved ? 'MemberSavedTerms.SaveButtonTextSaved' : 'MemberSavedTerms.SaveButtonText')}
      </Text>
    </SaveButton>
  );
}

export function SaveableBrandButton(props: SaveTextButtonProps) {
  const { t } = useTranslation();
  return (
    <SaveButton {...props} buttonVariant="secondary_filled" variation="default-inverse" style={besideText}>
      <Text variant="button_medium" color="white" paddingStart="s1">
        {t(props.isSaved ? 'MemberSavedTerms.SaveButtonTextSaved' : 'MemberSavedTerms.SaveBrandText')}
      </Text>
    </SaveButton>
  );
}
