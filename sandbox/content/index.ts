import type { Route } from '../server/route';
import { chatRoutes } from './chat';
import { documentRoutes } from './documents';
import { exchangeCodeRoutes } from './exchangeCode';
import { feedRoutes } from './feeds';
import { giveawayRoutes } from './giveaways';
import { imageRoutes } from './images';
import { marketRoutes } from './market';
import { perkRoutes } from './perks';
import { postRoutes } from './posts';
import { recommendationRoutes } from './recommendations';
import { savedRoutes } from './saved';
import { searchRoutes } from './search';

/** The answers of all services that hand out content. */
export const contentRoutes: Route[] = [
  ...marketRoutes,
  ...feedRoutes,
  ...documentRoutes,
  ...postRoutes,
  ...giveawayRoutes,
  ...perkRoutes,
  ...savedRoutes,
  ...recommendationRoutes,
  ...searchRoutes,
  ...chatRoutes,
  ...exchangeCodeRoutes,
  ...imageRoutes,
];
