import type { ReactElement, Ref } from 'react';

export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  stopLoading(): void;
}

/** The page that the member sees, never one that is still on its way. */
export interface ShownPage {
  address: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  address: string;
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
  /** Asked about each link, whatever its scheme, before the page gives way to another; false keeps it. */
  shouldLoad: (address: string) => boolean;
  onPageChange: (page: ShownPage) => void;
}
