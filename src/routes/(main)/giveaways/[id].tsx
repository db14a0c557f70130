import { comingScreen } from '@/navigation';

export default comingScreen('SANTerms.PostTypeGiveaways');
