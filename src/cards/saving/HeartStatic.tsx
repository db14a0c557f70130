import { type ThemeColorName, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

/** "default" lies on a card, "on-image" on a picture, "default-inverse" on a dark button. */
export type SaveButtonVariation = 'default' | 'on-image' | 'default-inverse';

type HeartColors = { outline: ThemeColorName; fill?: ThemeColorName };

const looks: Record<SaveButtonVariation, { saved: HeartColors; unsaved: HeartColors }> = {
  default: { saved: { outline: 'black', fill: 'black' }, unsaved: { outline: 'black' } },
  'on-image': { saved: { outline: 'black', fill: 'black' }, unsaved: { outline: 'white' } },
  'default-inverse': { saved: { outline: 'black', fill: 'white' }, unsaved: { outline: 'white' } },
};

export type HeartProps = {
  isSaved: boolean;
  isPressed: boolean;
  variation?: SaveButtonVariation;
};

export function HeartStatic({
  isSaved,
  isPressed,
  variation = 'default',
  testID = 'heart-icon',
}: HeartProps & { testID?: string }) {
  const { outline, fill } = looks[variation][isSaved ? 'saved' : 'unsaved'];
  const shownFill = isPressed ? 'black_40' : fill;
  return (
    <Icons.HeartIcon
      testID={testID}
      color={theme.colors[outline]}
      fill={shownFill ? theme.colors[shownFill] : 'transparent'}
    />
  );
}
