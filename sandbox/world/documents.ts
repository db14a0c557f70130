import blocks from './documents/campaign.json';
import campaignSamples from './documents/campaigns.json';
import home from './documents/home.json';
import journey from './documents/journey.json';
import selfHosted from './documents/selfHosted.json';

interface CampaignSample {
  name: string;
  displayName: string;
  heading: string;
  subtitle: string;
  colour: string;
  picture: string;
  promo: string;
  startDate?: string;
  endDate?: string;
  /** One of its blocks lacks what it needs, as happens when an editor is in a hurry. */
  hasBadBlock?: boolean;
  /** The only region that has it. */
  region?: string;
}

/** Has no page of its own in the app: neither home, nor journey, nor wallet. */
const PLAIN_REGION = 'DE';

function pageContentOf({ name, promo, picture, colour, hasBadBlock }: CampaignSample) {
  return blocks.flatMap((block): unknown[] => {
    if (block.blockType === 'fullbleed-promo' && name !== 'spring') {
      const backgroundImageUrl = `{images}/${colour}/${picture}.svg`;
      return [{ ...block, heading: { text: promo, colour: '#FFFFFF' }, backgroundImageUrl }];
    }
    if (block.blockType === 'ad-slot' && hasBadBlock) {
      const { adSettings: _missing, ...rest } = block;
      return [block, { ...rest, id: 'bad' }];
    }
    return [block];
  });
}

const toCampaign = (sample: CampaignSample, index: number) => ({
  id: `camp-${index + 1}`,
  internalName: `${sample.displayName} 25`,
  displayName: sample.displayName,
  name: sample.name,
  region: { id: 'r1', code: '{region}', updatedAt: '@now-9d', createdAt: '@now-99d' },
  header: {
    heading: sample.heading,
    subtitle: sample.subtitle,
    background: { image: `{images}/${sample.colour}/${sample.picture}-wide.svg`, colour: `#${sample.colour}` },
  },
  seo: { pageTitle: sample.displayName, metaDescription: sample.displayName },
  config: { dateSettings: { startDate: sample.startDate ?? null, endDate: sample.endDate ?? null } },
  updatedAt: '@now-9d',
  createdAt: '@now-99d',
  _status: 'published',
  pageContent: pageContentOf(sample),
});

const samples: CampaignSample[] = campaignSamples;

const campaignsIn = (region: string) =>
  samples.filter((sample) => (region === PLAIN_REGION ? sample.region === region : !sample.region)).map(toCampaign);

/** Blocks of the home screen name a campaign; the service hands out the whole page in its place. */
function homeIn(region: string) {
  const campaigns = campaignsIn(region);
  const pageContent = home.content.pageContent.map((block) =>
    'campaignPage' in block
      ? { ...block, campaignPage: campaigns.find(({ name }) => name === block.campaignPage) }
      : block,
  );
  return { ...home, content: { pageContent } };
}

const benefitActions = {
  id: 'actions',
  actions: [{ subdomain: 'harbour-app', action: 'open-in-app' }],
};

/** All documents of a collection for a region; none for a collection that isn't there. */
export function documentsIn(collection: string, region: string): object[] {
  const isPlain = region === PLAIN_REGION;
  switch (collection) {
    case 'app-homescreens':
      return isPlain ? [] : [homeIn(region)];
    case 'app-journeys':
      return isPlain ? [] : [journey];
    case 'campaignPages':
      return campaignsIn(region);
    case 'self-hosted-screens':
      return selfHosted;
    case 'custom-benefit-actions':
      return [benefitActions];
    default:
      return [];
  }
}

export const walletCampaignIn = (region: string) =>
  region === PLAIN_REGION ? undefined : { campaignId: 'wallet-2025' };
