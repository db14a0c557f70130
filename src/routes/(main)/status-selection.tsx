import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('AccountTerms.AccountChangeStatus');
