export { PhoneWebView as WebView } from './PhoneWebView';
export type { ShownPage, WebViewHandle, WebViewProps } from './types';
