import { generateHeroIndex } from './heroes';

const places = new Map<string, number>();

/**
 * Which of its items leads a hub is drawn by lot at each start of the app. It stays so, or a flag that arrives or a
 * banner that is closed would change the large tiles before the member's eyes.
 */
export function heroPlaceOf(feedName: string, filter: string) {
  const hub = `${feedName}/${filter}`;
  const place = places.get(hub) ?? generateHeroIndex();
  places.set(hub, place);
  return place;
}
