import { HeartIcon } from './HeartIcon';
import { account } from './account';
import { benefits } from './benefits';
import { cardAndChat } from './cardAndChat';
import { ByCategory, categories } from './categories';
import { controls } from './controls';
import { ByRegion, flags } from './flags';
import { logos } from './logos';
import { marks } from './marks';
import { medals } from './medals';
import { prompts } from './prompts';
import { spare } from './spare';

export type { Icon, IconProps } from './createIcon';
export { wordMark } from './logos';

/**
 * All pictograms of the app, as `<Icons.Tag color={colors.black} />`.
 *
 * To add one, draw it on a grid of 24 by 24 and give its path a name in the group where it belongs:
 * `PlusIcon: createIcon({ line: 'M12 4.75v14.5M4.75 12h14.5' })`. Keep corners round and check it at 16 pixels.
 */
export const Icons = {
  ...controls,
  ...marks,
  ...benefits,
  HeartIcon,
  ...medals,
  ...prompts,
  ...account,
  ...cardAndChat,
  ...logos,
  ...categories,
  ...flags,
  ...spare,
  ByCategory,
  ByRegion,
};
