import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('AccountMarkupTerms.Legend_Legal');
