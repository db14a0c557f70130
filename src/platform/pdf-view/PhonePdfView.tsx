import { Dimensions } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfViewComponent } from './types';

const { width, height } = Dimensions.get('window');

export const PhonePdfView: PdfViewComponent = ({ uri, onReady, onError }) => (
  <Pdf
    source={{ uri, cache: true }}
    trustAllCerts={false} // the package trusts every certificate unless it's told not to
    renderActivityIndicator={() => <></>}
    onLoadComplete={onReady}
    onError={onError}
    style={{ width, height }}
  />
);
