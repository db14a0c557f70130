export { GamesScreen } from './GamesScreen';
export { GamesStack } from './GamesStack';
