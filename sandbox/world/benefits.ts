import { giveaways } from './giveaways';
import harbour from './harbour.json';
import { benefitId, copyOf, numberOfCopy, partnerId } from './identifiers';
import { partnerSamples, picture, type PartnerSample } from './partners';

export interface Benefit {
  id: string;
  type: 'perk' | 'offer' | 'competition';
  partnerId: string;
  displayName: string;
  defaultImageUrl: string | null;
  channel: 'online' | 'instore';
  startDate?: string;
  endDate?: string;
  url?: string;
  content: Record<string, unknown>;
}

export interface BenefitSample {
  benefit: Benefit;
  /** How it is used, and its terms. */
  details: Record<string, unknown>;
  /** What a member gets who opens it. A code that isn't given here is made for the member. */
  access: Record<string, unknown>;
  /** In no feed, so it takes a link to get there. */
  isHidden: boolean;
}

interface Wish {
  number: string;
  title: string;
  picture: string | null;
  /** Perks are opened by this name; without it the benefit is an offer. */
  subdomain?: string;
  about?: string;
  channel?: string;
  endDate?: string;
  isBoosted?: boolean;
  isExclusive?: boolean;
  exclusivity?: string;
  isHidden?: boolean;
  access: Record<string, unknown>;
}

const slugOf = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

function toBenefit(sample: PartnerSample, wish: Wish): Benefit {
  const isPerk = wish.subdomain !== undefined;
  const id = benefitId(wish.number);
  return {
    id,
    type: isPerk ? 'perk' : 'offer',
    partnerId: partnerId(sample.number),
    displayName: wish.title,
    defaultImageUrl: wish.picture && picture(sample.colour, wish.picture),
    channel: wish.channel === 'instore' ? 'instore' : 'online',
    startDate: '@now-30d',
    ...(wish.endDate && { endDate: wish.endDate }),
    url: `/{region}/{culture}/${isPerk ? 'perks' : 'offers'}/${id}`,
    content: isPerk
      ? {
          isBoosted: wish.isBoosted ?? false,
          isLimitedTimeOnly: false,
          isExclusive: wish.isExclusive ?? false,
          slug: slugOf(wish.title),
          subdomain: wish.subdomain,
          perkExclusivityType: wish.exclusivity ?? 'Student',
        }
      : { description: wish.about ?? '', slug: slugOf(wish.title) },
  };
}

/** The sentences are shown as they are: the app takes what stands before a colon for the name of a text table. */
function toDetails({ works = [], excluded = [], smallPrint = '' }: PartnerSample, wish: Wish) {
  const terms = {
    termsAndConditions: `${smallPrint} For verified members only. The full terms are at www.example.org/terms.`,
    termsMode: 'linked',
    termsUrl: '{elsewhere}/terms',
  };
  if (wish.channel === 'instore') {
    return {
      instructions: 'Show this at the till of {host} before you pay',
      additionalInfo: 'Have your Quorvex card ready',
      codeType: 'text',
      positiveKeyTerms: [works[1], 'As often as you like'],
      negativeKeyTerms: [excluded[1], 'Not together with other offers'],
      ...terms,
    };
  }
  if (wish.subdomain === undefined) {
    return {
      instructions: 'Paste the code into your basket at {host}',
      additionalInfo: 'It works until you sign out of the shop',
      codeType: 'text',
      positiveKeyTerms: [works[0]],
      negativeKeyTerms: [excluded[0], 'Not for addresses abroad'],
      ...terms,
    };
  }
  if (wish.access.perkType === 2) {
    return {
      instructions: 'The prices you see at {host} are yours already',
      additionalInfo: 'No code needed',
      codeType: 'none',
      positiveKeyTerms: [works[1], 'Nothing to type in'],
      negativeKeyTerms: [excluded[0]],
      ...terms,
    };
  }
  return {
    // This one names a text of the app's tables.
    instructions:
      wish.number === '0101' ? 'PerkTerms.GetPerkHtml_Online_Code' : 'Enter the code at the checkout of {host}',
    additionalInfo: 'One code a month',
    codeType: 'text',
    positiveKeyTerms: [works[0], 'One use a month'],
    negativeKeyTerms: excluded,
    ...terms,
  };
}

function standardWishes({ number, slug, offers, rank }: PartnerSample): Wish[] {
  const shop = `{shops}/${slug}`;
  const word = slug.slice(0, 4).toUpperCase();
  const { online, inShops, delivery, onTheWay } = offers ?? {};
  return [
    online && {
      ...online,
      number: `${number}01`,
      subdomain: slug,
      isExclusive: true,
      endDate: '@now+10d',
      // What a brand of the last rank offers is there for everyone.
      exclusivity: rank === 5 ? 'NonStudent' : 'Student',
      access: { perkType: 3, url: shop, canReissue: true, canReissueOn: '@now-1d' },
    },
    inShops && {
      ...inShops,
      number: `${number}02`,
      subdomain: slug,
      channel: 'instore',
      isBoosted: true,
      // The far end of the calendar stands for "never".
      endDate: number === '01' ? '9999-12-31T23:59:59.999Z' : undefined,
      access: { perkType: 1, codeDisplayType: 1, code: `TILL-${1000 + Number(number) * 137}` },
    },
    delivery && {
      ...delivery,
      number: `${number}03`,
      access: { offerType: 3, result: 1, code: `${word}POST`, destinationUrl: shop },
    },
    onTheWay && { ...onTheWay, number: `${number}04`, subdomain: `${slug}-way`, access: { perkType: 2, url: shop } },
  ].filter((wish) => wish !== undefined);
}

/** Opened from the staff's debug screen. */
const hiddenWishes: Record<string, Wish[]> = {
  '26': [
    {
      number: '260f',
      title: 'A free tote with your July order',
      picture: 'bag',
      subdomain: 'voxirosjuly',
      isHidden: true,
      access: { perkType: 1, code: 'JULY', url: '{shops}/velmora' },
    },
  ],
  '27': [
    {
      number: '270f',
      title: '£5 off for readers of the newsletter',
      picture: 'jumper',
      subdomain: 'applenewsletter',
      isHidden: true,
      access: { perkType: 1, code: 'READER5', url: '{shops}/tweedle' },
    },
  ],
};

const wishesOf = (sample: PartnerSample): Wish[] => [
  ...(sample.slug === 'harbour' ? harbour : standardWishes(sample)),
  ...(hiddenWishes[sample.number] ?? []),
];

const ofPartners: BenefitSample[] = partnerSamples.flatMap((sample) =>
  wishesOf(sample).map((wish) => ({
    benefit: toBenefit(sample, wish),
    details: toDetails(sample, wish),
    access: wish.access,
    isHidden: wish.isHidden ?? sample.isEnabled === false,
  })),
);

const [first] = ofPartners;
if (!first) throw new Error('There are no benefits.');

const strays: BenefitSample[] = [
  {
    ...first,
    benefit: {
      ...first.benefit,
      id: benefitId('9901'),
      partnerId: partnerId('99'),
      displayName: 'An offer whose brand has left',
    },
    isHidden: true,
  },
  {
    ...first,
    benefit: {
      ...first.benefit,
      id: '73621aec-cc39-4f50-9af1-73379c51b70f',
      partnerId: '7c0f3908-6142-49ea-9000-cda6cc5234e8',
      displayName: 'Two tickets for the price of one',
      defaultImageUrl: picture('5b2a86', 'ticket'),
      endDate: '@now-1d',
      content: { ...first.benefit.content, slug: 'two-tickets', subdomain: 'lumenfold' },
    },
    isHidden: true,
  },
];

const competitions: BenefitSample[] = giveaways.map(({ giveaway, picture: defaultImageUrl }) => ({
  benefit: {
    id: giveaway.id,
    type: 'competition',
    partnerId: giveaway.partnerId,
    displayName: giveaway.headline,
    defaultImageUrl,
    channel: 'online',
    endDate: giveaway.endDate,
    url: `/{region}/{culture}/giveaways/${giveaway.id}`,
    content: { description: giveaway.content, prizeDescription: giveaway.prizeDescription },
  },
  details: { positiveKeyTerms: [], negativeKeyTerms: [], termsAndConditions: giveaway.termsAndConditions },
  access: {},
  isHidden: false,
}));

export const benefits: BenefitSample[] = [...ofPartners, ...strays, ...competitions];

/** A copy is the same offer once more, such as a full list of saved ones needs. */
export function findBenefit(id: string = ''): BenefitSample | undefined {
  const copy = numberOfCopy(id);
  const sample = benefits.find(({ benefit }) => benefit.id === copyOf(id, 0));
  if (!sample || copy === 0) return sample;
  const { benefit } = sample;
  return { ...sample, benefit: { ...benefit, id, displayName: `${benefit.displayName} (${copy + 1})` } };
}

/** Two perks of a partner may share a name, one for each channel. */
export const findPerk = (subdomain: string | undefined, channel: string | undefined) =>
  benefits.find(({ benefit }) => benefit.channel === channel && benefit.content.subdomain === subdomain);
