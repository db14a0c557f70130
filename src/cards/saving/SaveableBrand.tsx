import type { PartnerRecord } from '@/data';
import { theme } from '@/design-system';
import { track } from '@/reporting';

import { SaveableItem, type SaveableItemOptions } from './SaveableItem';
import { useSaveableContext } from './SaveableProvider';
import { SaveableBrandButton } from './SaveTextButton';

const { s4 } = theme.spacing;

const offsets = {
  'top-right': { top: s4, end: s4 },
  'top-left': { top: s4, start: s4 },
  'bottom-right': { bottom: s4, end: s4 },
  'bottom-left': { bottom: s4, start: s4 },
};

type Props = SaveableItemOptions & {
  brand?: (Pick<PartnerRecord, 'id'> & Partial<Pick<PartnerRecord, 'displayName'>>) | null;
};

export function SaveableBrand({ brand, trackingPlacement = '', ...item }: Props) {
  const { savePartner, unsavePartner } = useSaveableContext();
  if (!brand) return item.children;
  const partnerId = brand.id;

  const report = (contentType: string) =>
    void track('favourite content interaction', {
      contentType,
      partnerId,
      linkDestination: '',
      shoppable: 'non-shoppable',
      placement: trackingPlacement,
    });

  return (
    <SaveableItem
      {...item}
      id={partnerId}
      name={brand.displayName}
      offsets={offsets}
      TextButton={SaveableBrandButton}
      onSave={() => {
        savePartner({ partnerId, isAutoSaved: false });
        report('save brand');
      }}
      onUnsave={() => {
        unsavePartner({ partnerId });
        report('unsave brand');
      }}
    />
  );
}
