import { Button, type ButtonVariantName, Text, theme } from '@/design-system';

interface Props {
  text?: string;
  action?: string;
  variant?: ButtonVariantName;
  accessibilityLabel?: string;
  handleButtonAction: (action?: string) => void;
}

/** Without a fill, the label lies on the page itself, which is light as a rule. */
const isFilled = (variant: ButtonVariantName = 'defaults') => 'backgroundColor' in theme.buttonVariants[variant].button;

export const ButtonBlock = ({ text, action, variant, accessibilityLabel, handleButtonAction }: Props) => (
  <Button
    testID={`button-${action}`}
    variant={variant}
    accessibilityLabel={accessibilityLabel}
    accessibilityHint={accessibilityLabel}
    minHeight={48}
    marginHorizontal="s4"
    alignItems="center"
    justifyContent="center"
    onPress={() => handleButtonAction(action)}
  >
    <Text variant="body_semibold" color={isFilled(variant) ? 'white' : 'black'}>
      {text}
    </Text>
  </Button>
);
