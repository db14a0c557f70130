import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('SANTerms.PostTypeGiveaways');
