import { comingScreen } from '@/navigation';

export default comingScreen('Terms.Quorvex');
