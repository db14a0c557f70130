import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('Terms.Quorvex');
