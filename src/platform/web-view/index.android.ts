export { PhoneWebView as WebView } from './PhoneWebView';
export type { WebViewHandle, WebViewProps } from './types';
