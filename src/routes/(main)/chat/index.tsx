import { comingScreen } from '@/shell/comingScreen';

export default comingScreen('BlogTerms.SearchTitle');
