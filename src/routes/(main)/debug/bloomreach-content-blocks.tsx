export { BloomreachContentBlockScreen as default } from '@/features/debug';
