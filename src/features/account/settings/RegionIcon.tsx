import type { ComponentProps } from 'react';

import { type Icon, Icons } from '@/design-system/icons';

/** A region's flag; nothing for a region that we don't know. */
export function RegionIcon({ name, ...icon }: { name: string } & ComponentProps<Icon>) {
  const Flag = Icons.ByRegion[name];
  return Flag ? <Flag {...icon} /> : null;
}
