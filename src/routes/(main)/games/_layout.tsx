export { GamesStack as default } from '@/features/games';
