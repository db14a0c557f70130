import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('MemberSavedTerms.Offers');
