import { comingScreen } from '@/navigation';

export default comingScreen('AccountTerms.AccountChangeStatus');
