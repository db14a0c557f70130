import { comingScreen } from '@/navigation';

export default comingScreen('AccountMarkupTerms.Legend_Legal');
