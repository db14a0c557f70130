import { ActivityIndicator } from 'react-native';

import { Button, Text } from '@/design-system';

interface Props {
  label: string;
  isPrimary?: boolean;
  isBusy?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** Shows a spinner in place of its label while what it has started is under way. */
export function ChoiceButton({ label, isPrimary = false, isBusy = false, isDisabled = false, onPress }: Props) {
  const color = isPrimary ? 'white' : 'black';
  return (
    <Button
      variant={isPrimary ? 'primary' : 'secondary'}
      alignSelf="stretch"
      minHeight={44}
      paddingHorizontal="s4"
      paddingVertical="s2"
      accessibilityLabel={label}
      accessibilityState={{ busy: isBusy, disabled: isDisabled }}
      {...(isDisabled && { disabled: true, backgroundColor: 'grey_main' })}
      onPress={onPress}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Text variant="button_medium" color={color} textAlign="center">
          {label}
        </Text>
      )}
    </Button>
  );
}
