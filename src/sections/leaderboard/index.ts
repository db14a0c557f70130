import { z } from 'zod';

import { forms } from '@/data';
import { hrefToPath, partnerHref } from '@/links';

import type { BenefitItem } from '../parts/benefits/benefitItems';
import { identifyWithName, seeAllButton } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { LeaderboardSection, type LeaderboardSectionProps } from './LeaderboardSection';

export { LeaderboardSection, type LeaderboardSectionProps };

export const leaderboard: SectionKind<LeaderboardSectionProps, BenefitItem> = {
  blocks: [
    readBlock(
      forms.blockWithoutId('leaderboard', {
        title: z.string(),
        source: z.object({
          type: z.enum(['bloomreach-anon', 'bloomreach-personalised']),
          recommendationId: z.string(),
          bloomreachAnonUserId: forms.text.nullish(),
        }),
        section: z.object({
          variant: z.enum(['leaderboard', 'rail']),
          size: z.number(),
          backgroundColour: forms.colour.nullable(),
        }),
        list: z.object({ size: z.number(), headerColour: forms.colour.nullable() }),
      }),
      ({ title, source, section, list }) => ({
        props: { title, source, section, list },
        ...forms.withColour(section.backgroundColour),
      }),
    ),
  ],
  Section: LeaderboardSection,
  reports({ props: { section } }) {
    const placement = section.variant === 'rail' ? 'offer-leaderboard-rail' : 'offer-leaderboard';
    const where = { feedType: 'personalised', placement };
    return {
      seen: ({ data }) => data.benefit && { ...where, ...identifyWithName(data), shoppable: 'shoppable' },
      pressed: (press) => {
        if (press.type === 'see-all') return { ...where, ...seeAllButton(press.linkDestination) };
        const { data } = press.item;
        const linkDestination = hrefToPath(partnerHref(data.partner?.id ?? ''));
        return { ...where, ...identifyWithName(data), linkDestination, shoppable: 'shoppable' };
      },
    };
  },
};
