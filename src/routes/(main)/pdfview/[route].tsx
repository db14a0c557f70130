import { comingScreen } from '@/shell/layouts/comingScreen';

export default comingScreen('AccountMarkupTerms.Legend_Legal');
