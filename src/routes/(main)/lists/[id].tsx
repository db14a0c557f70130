import { comingScreen } from '@/shell/layouts/comingScreen';

export default comingScreen('MemberSavedTerms.Offers');
