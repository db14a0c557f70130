import type { Href } from 'expo-router';
import { z } from 'zod';

import { CampaignPageSchema, forms } from '@/data';
import { Icons } from '@/design-system/icons';
import { calculateHref, hrefToTrackingString } from '@/links';

import { seeAllButton } from '../reports';
import { type SectionContent, type SectionKind, readBlock } from '../section';
import { CampaignHubSection, type CampaignHubSectionProps } from './CampaignHubSection';
import { isCampaignLive } from './isCampaignLive';

export { isCampaignLive };

const tile = {
  title: forms.text.nullable(),
  colour: forms.colour.nullable(),
  includeInQuickLinks: z.boolean(),
  image: forms.text.nullable(),
};

type Tile = { [Field in keyof typeof tile]: z.output<(typeof tile)[Field]> };

/** In the words of its address: "summer sale". */
const nameOfPage = (link: string) =>
  link
    .replace(/[?#].*/, '')
    .split('/')
    .filter(Boolean)
    .at(-1)
    ?.replace(/[-_]+/g, ' ') ?? '';

interface Place {
  id: string;
  name: string;
  destination: Href;
}

function announce(block: Tile, { id, destination, ...place }: Place): SectionContent<CampaignHubSectionProps> {
  const title = block.title ?? '';
  const name = title || place.name;
  const pill = { id, name, displayName: name, Icon: Icons.TickRosette, destination };
  return {
    props: {
      title,
      name,
      imageUrl: block.image ?? undefined,
      destination,
      ...(block.includeInQuickLinks && { pill }),
    },
    ...forms.withColour(block.colour),
  };
}

export const campaignHub: SectionKind<CampaignHubSectionProps, undefined, undefined> = {
  blocks: [
    readBlock(
      forms.block('app-campaign-hub-section', { ...tile, campaignPage: CampaignPageSchema }),
      ({ campaignPage: { id, name, displayName, config }, ...block }) => {
        if (!name || !isCampaignLive(config.dateSettings?.startDate, config.dateSettings?.endDate)) return undefined;
        const [title, color] = [block.title, block.colour].map((value) => encodeURIComponent(value ?? ''));
        const destination: Href = `/campaigns/${name}?title=${title}&color=${color}`;
        return announce(block, { id, name: displayName, destination });
      },
    ),
    readBlock(
      forms.block('app-disrupter-hub-section', { ...tile, destination: forms.link }),
      ({ id, destination: link, ...block }) =>
        announce(block, {
          id: id ?? link,
          name: nameOfPage(link),
          destination: calculateHref(link, block.title, block.colour) ?? '/+not-found',
        }),
    ),
  ],
  Section: CampaignHubSection,
  reports({ props: { title, destination } }) {
    const announcement = {
      contentName: title,
      contentType: 'announcement',
      placement: 'disrupter',
      shoppable: 'non-shoppable',
    };
    return {
      sectionSeen: announcement,
      pressed: (press) =>
        press.type === 'see-all'
          ? { placement: 'disrupter', ...seeAllButton(press.linkDestination) }
          : { ...announcement, linkDestination: hrefToTrackingString(destination) },
    };
  },
};
