import type { ItemState } from '../itemStates';
import type { PlacementContent } from './placementContent';
import type { Placement } from './placements';

/** A post in its slot, with what the ad server says of it when it's an advert. */
export interface EnrichedPlacement {
  id: string;
  placementData?: Omit<Placement, 'postId'>;
  content: Omit<PlacementContent, 'id'>;
}

export type PlacementState = ItemState<EnrichedPlacement | null>;

/** Each slot holds the state of its content, or null when there is none left for it. */
export interface PlacementSlots {
  data: (PlacementState | null)[];
  isPending: boolean;
  isLoading: boolean;
  isRefetching: boolean;
}

/** What is known counts, also while it's refreshed; what isn't known yet keeps its place. */
const mayHaveContent = ({ data, stage }: PlacementState) => stage === 'loading' || data != null;

function firstUnused(posts: PlacementState[], slots: (PlacementState | null)[]) {
  const used = new Set(slots.map((slot) => slot?.data?.id));
  return posts.find((post) => mayHaveContent(post) && (!post.data || !used.has(post.data.id))) ?? null;
}

/** Puts the placements into their slots and fills the empty ones with posts that aren't shown yet. */
export function combineEnrichedPlacementsAndEnrichedFeedPosts(
  count: number,
  placements: PlacementState[],
  posts: PlacementState[],
): PlacementSlots {
  const data: PlacementSlots['data'] = [];
  for (let position = 0; position < count; position++) {
    const placement = placements[position];
    data.push(placement && mayHaveContent(placement) ? placement : firstUnused(posts, data));
  }
  const isPending = data.some((slot) => slot?.stage === 'loading');
  return { data, isPending, isLoading: isPending, isRefetching: data.some((slot) => slot?.isRefetching) };
}
