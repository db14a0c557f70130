import { comingScreen } from '@/navigation';

export default comingScreen('BlogTerms.SearchTitle');
