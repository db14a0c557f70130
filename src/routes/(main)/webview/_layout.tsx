export { WebViewStack as default } from '@/shell/stacks';
