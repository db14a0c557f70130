export { WebViewStack as default } from '@/navigation';
