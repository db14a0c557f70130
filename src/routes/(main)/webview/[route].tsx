export { WebViewScreen as default } from '@/navigation';
