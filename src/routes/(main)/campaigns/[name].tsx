import { comingScreen } from '@/navigation';

export default comingScreen('MemberSavedTerms.Offers');
