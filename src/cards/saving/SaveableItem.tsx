import type { ComponentType, PropsWithChildren, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useGetSaved } from '@/data';
import { Box } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { useMemberScopedModalStore } from '@/member';

import type { SaveButtonVariation } from './HeartStatic';
import { SaveButton, type SaveButtonHandle } from './SaveButton';
import { useSaveableContext } from './SaveableProvider';
import type { SaveTextButtonProps } from './SaveTextButton';

export type SaveableCorner = 'top-right' | 'top-left' | 'bottom-right' | 'bottom-left';

/** Where the heart lies on the card. "button" gives a button with a text in place of the card. */
export type SaveablePosition = SaveableCorner | 'button';

export type SaveableItemOptions = PropsWithChildren<{
  variation?: SaveButtonVariation;
  position?: SaveablePosition;
  trackingPlacement?: string;
  disableOptInNotification?: boolean;
  /** Of the heart; wins over the distances that its corner sets. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SaveButtonHandle>;
}>;

type SaveableItemProps = Omit<SaveableItemOptions, 'trackingPlacement'> & {
  id: string;
  name: string | undefined;
  offsets: Partial<Record<SaveableCorner, ViewStyle>> | undefined;
  TextButton: ComponentType<SaveTextButtonProps>;
  onSave: () => void;
  onUnsave: () => void;
};

export function SaveableItem({
  id,
  name,
  offsets,
  TextButton,
  onSave,
  onUnsave,
  variation,
  position = 'top-right',
  disableOptInNotification = false,
  style,
  ref,
  children,
}: SaveableItemProps) {
  const { t } = useTranslation();
  const { shouldShowNotificationOptInPrompt } = useSaveableContext();
  const isSignedIn = useIsSignedIn();
  const { data: isSaved = false } = useGetSaved({
    select: (items) => items.some((item) => item.id === id),
    withPrefetching: isSignedIn,
  });

  async function press() {
    const { openModal } = useMemberScopedModalStore.getState();
    if (!isSignedIn) return openModal('sign-in');
    if (isSaved) return onUnsave();
    onSave();
    if (!disableOptInNotification && (await shouldShowNotificationOptInPrompt())) openModal('notification-opt-in');
  }

  const button = {
    itemId: id,
    itemName: name,
    isSaved,
    onPress: () => void press(),
    accessibilityHint: t(isSaved ? 'MemberSavedTerms.UnsaveButtonAriaText' : 'MemberSavedTerms.SaveButtonAriaText'),
    ref,
  };
  if (position === 'button') return <TextButton {...button} />;
  return (
    // It grows, so that a card that fills its tile still does inside it.
    <Box position="relative" flexGrow={1}>
      {children}
      <SaveButton
        {...button}
        variation={variation}
        style={[{ position: 'absolute', zIndex: 1 }, offsets?.[position], style]}
      />
    </Box>
  );
}
