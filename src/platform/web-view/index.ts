export { FramedWebView as WebView } from './FramedWebView';
export type { ShownPage, WebViewHandle, WebViewProps } from './types';
