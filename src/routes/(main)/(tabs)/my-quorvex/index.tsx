import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('AppTerms.MyId');
