import { theme } from '@/design-system';
import { track } from '@/reporting';

import type { SaveableBenefitProps } from './benefitToSaveableBenefitProps';
import { SaveableItem, type SaveableItemOptions } from './SaveableItem';
import { useSaveableContext } from './SaveableProvider';
import { SaveableOfferButton } from './SaveTextButton';

const { s2, s3, s4 } = theme.spacing;

const offsets = {
  default: {
    'top-right': { top: s3, end: s3 },
    'top-left': { top: s3, start: s3 },
    'bottom-right': { bottom: s2, end: s2 },
    'bottom-left': { bottom: s4, start: s2 },
  },
  'on-image': {
    'top-right': { top: s4, end: s4 },
    'top-left': { top: s4, start: s4 },
    'bottom-right': { bottom: s4, end: s4 },
    'bottom-left': { bottom: s4, start: s4 },
  },
  'default-inverse': undefined,
};

type Props = SaveableItemOptions & { benefit?: SaveableBenefitProps; trackingFeedType?: string };

/** A perk or an offer. With it the member also saves its brand, and keeps that when the benefit goes again. */
export function SaveableBenefit({ benefit, trackingPlacement = '', trackingFeedType, ...item }: Props) {
  const { savePartner, savePerk, unsavePerk, saveOffer, unsaveOffer } = useSaveableContext();
  if (!benefit) return item.children;
  const { id, brandId, name } = benefit;

  const report = (contentType: string, details?: { contentName: string }) =>
    void track('favourite content interaction', {
      contentType,
      ...details,
      benefitId: id,
      partnerId: brandId,
      linkDestination: '',
      shoppable: 'non-shoppable',
      placement: trackingPlacement,
      feedType: trackingFeedType,
    });

  function save(saved: SaveableBenefitProps) {
    if (saved.type === 'offer') saveOffer({ offerId: id });
    else
      savePerk({
        id,
        partnerId: brandId,
        channel: saved.channel,
        subdomain: saved.subdomain,
        isBoosted: saved.isBoosted,
      });
    savePartner({ partnerId: brandId, isAutoSaved: true });
    report('save offer', { contentName: name });
    report('auto-save brand');
  }

  function unsave(saved: SaveableBenefitProps) {
    const { type } = saved;
    if (type === 'offer') unsaveOffer({ offerId: id });
    else {
      const { channel, subdomain, isBoosted = false } = saved;
      unsavePerk({ id, partnerId: brandId, channel, subdomain, isBoosted });
    }
    report('unsave offer', { contentName: name });
  }

  return (
    <SaveableItem
      {...item}
      id={id}
      name={name}
      offsets={offsets[item.variation ?? 'default']}
      TextButton={SaveableOfferButton}
      onSave={() => save(benefit)}
      onUnsave={() => unsave(benefit)}
    />
  );
}
