import { Button, type ButtonVariantName, Text, isColorLight, theme } from '@/design-system';

interface Props {
  text?: string;
  action?: string;
  variant?: ButtonVariantName;
  accessibilityLabel?: string;
  /** Colour behind the button. */
  ground?: string;
  handleButtonAction: (action?: string) => void;
}

/** Without a fill, the label lies on the ground itself, which is light as a rule. */
const isOnDark = (variant: ButtonVariantName, ground?: string) =>
  'backgroundColor' in theme.buttonVariants[variant].button || isColorLight(ground) === false;

export function ButtonBlock({
  text,
  action,
  variant = 'defaults',
  accessibilityLabel,
  ground,
  handleButtonAction,
}: Props) {
  const color = isOnDark(variant, ground) ? 'white' : 'black';
  return (
    <Button
      testID={`button-${action}`}
      variant={variant}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityLabel}
      minHeight={48}
      marginHorizontal="s4"
      alignItems="center"
      justifyContent="center"
      {...(variant === 'secondary' && { borderColor: color })}
      onPress={() => handleButtonAction(action)}
    >
      <Text variant="body_semibold" color={color}>
        {text}
      </Text>
    </Button>
  );
}
