import { comingScreen } from '@/navigation';

export default comingScreen('AppTerms.MyId');
