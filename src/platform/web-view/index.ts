export { FramedWebView as WebView } from './FramedWebView';
export type { WebViewHandle, WebViewProps } from './types';
