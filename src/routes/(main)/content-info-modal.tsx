import { comingScreen } from '@/shell/layouts/comingScreen';

export default comingScreen('Terms.Quorvex');
