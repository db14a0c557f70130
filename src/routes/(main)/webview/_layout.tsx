export { WebViewStack as default } from '@/shell/layouts/stacks';
