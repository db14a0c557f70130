import type { ReactElement, Ref } from 'react';

export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  stopLoading(): void;
}

/** The page that the member sees or, while it loads, the one that comes next. */
export interface ShownPage {
  address: string;
  isLoading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  address: string;
  /** Of links that `shouldLoad` gets beside those to the web. The system opens all others. */
  ownScheme: string;
  /** Replaces all that the web view says of itself. */
  userAgent?: string;
  /** Runs in every page once it has loaded, perhaps more than once. */
  pageScript: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  renderError: () => ReactElement;
  onLoading: (isLoading: boolean) => void;
  /** What a page has posted. */
  onMessage: (text: string) => void;
  /** A page wants another window, which never opens by itself. */
  onOpenWindow: (address: string) => void;
  /** Asked before the page gives way to another; false keeps it. */
  shouldLoad: (address: string) => boolean;
  onPageChange: (page: ShownPage) => void;
}
