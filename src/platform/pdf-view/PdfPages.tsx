import { View } from 'react-native';

import type { PdfViewComponent } from './types';

/** Tests have no viewer; they look at the address. */
export const PdfPages: PdfViewComponent = ({ uri }) => <View testID="pdf" accessibilityLabel={uri} />;
