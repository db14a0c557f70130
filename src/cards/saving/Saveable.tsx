import type { ComponentProps } from 'react';

import { SaveableBenefit } from './SaveableBenefit';
import { SaveableBrand } from './SaveableBrand';

export type SaveableProps =
  | ({ type: 'benefit' } & ComponentProps<typeof SaveableBenefit>)
  | ({ type: 'brand' } & ComponentProps<typeof SaveableBrand>);

/** Lays a heart over a card, with which the member saves what the card shows. */
export function Saveable(props: SaveableProps) {
  switch (props.type) {
    case 'benefit':
      return <SaveableBenefit {...props} />;
    case 'brand':
      return <SaveableBrand {...props} />;
  }
}
