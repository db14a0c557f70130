import type { Href } from 'expo-router';

import { WebView } from '@/navigation';

interface Props {
  uri: string;
  title: string;
  onComplete: (redirect?: Href) => void;
}

/** Shows the verification pages inside the app, until the member or the page closes them. */
export const V5WebViewWithTitle = ({ uri, title, onComplete }: Props) => (
  <WebView uri={uri} title={title} headerRight="close" onComplete={onComplete} onRoute={onComplete} />
);
