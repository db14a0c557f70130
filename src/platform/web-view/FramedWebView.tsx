import { View } from 'react-native';

import type { WebViewProps } from './types';

/** In tests there is no page: they read the props of this view and call its handlers. */
export const FramedWebView = ({ ref: _, ...props }: WebViewProps) => <View testID="web-view" {...props} />;
