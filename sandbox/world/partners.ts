import { categoryId, partnerId } from './identifiers';
import cafes from './partners/cafes.json';
import fashion from './partners/fashion.json';
import others from './partners/others.json';
import restaurants from './partners/restaurants.json';

interface Offer {
  title: string;
  picture: string | null;
  about?: string;
  /** In no feed. */
  isHidden?: boolean;
}

/** A partner as the sample files describe it, with what its own offers say. */
export interface PartnerSample {
  number: string;
  name: string;
  slug: string;
  isEnabled?: boolean;
  colour: string;
  logo: string | null;
  /** What the picture at the top of its page shows. */
  scene: string | null;
  categories: string[];
  rank: number;
  about: string;
  /** Shows other brands that go with it. */
  relations?: boolean;
  offers?: { online: Offer; inShops?: Offer; delivery?: Offer; onTheWay?: Offer };
  works?: string[];
  excluded?: string[];
  smallPrint?: string;
}

/** As the service hands it out. */
export interface Partner {
  id: string;
  isEnabled: boolean;
  displayName: string;
  description: string;
  logo?: string;
  header: string | null;
  defaultPerkSubdomain: string;
  categoryIds: string[];
  customerLevel: number;
  partnerRelations: { displayAvailableAt: boolean; displaySimilarTo: boolean };
}

export const picture = (colour: string, text: string) => `{images}/${colour}/${encodeURIComponent(text)}.svg`;

export const partnerSamples: PartnerSample[] = [...cafes, ...restaurants, ...fashion, ...others].sort((a, b) =>
  a.number.localeCompare(b.number),
);

export const partners: Partner[] = partnerSamples.map((sample) => ({
  id: partnerId(sample.number),
  isEnabled: sample.isEnabled ?? true,
  displayName: sample.name,
  description: sample.about,
  ...(sample.logo && { logo: picture(sample.colour, sample.logo) }),
  header: sample.scene && picture(sample.colour, sample.scene),
  defaultPerkSubdomain: sample.slug,
  categoryIds: sample.categories.map(categoryId),
  customerLevel: sample.rank,
  partnerRelations: { displayAvailableAt: sample.relations ?? false, displaySimilarTo: sample.relations ?? false },
}));

/** Left out of the list of partners: it can only be asked for by its identifier. */
const unlisted: Partner = {
  id: '7c0f3908-6142-49ea-9000-cda6cc5234e8',
  isEnabled: true,
  displayName: 'Lumenfold Cinema',
  description: 'One screen, ninety seats and a projectionist who introduces every film.',
  logo: picture('5b2a86', 'Lu'),
  header: picture('5b2a86', 'ticket'),
  defaultPerkSubdomain: 'lumenfold',
  categoryIds: [],
  customerLevel: 3,
  partnerRelations: { displayAvailableAt: false, displaySimilarTo: false },
};

export const findPartner = (idOrSlug: string | undefined): Partner | undefined =>
  [...partners, unlisted].find((partner) => partner.id === idOrSlug || partner.defaultPerkSubdomain === idOrSlug);
