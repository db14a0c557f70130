export { ContentInfoModalScreen as default } from '@/features/debug';
