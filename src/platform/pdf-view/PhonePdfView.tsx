import { useWindowDimensions } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfViewComponent } from './types';

export const PhonePdfView: PdfViewComponent = ({ uri, onReady, onError }) => {
  const { width, height } = useWindowDimensions(); // a phone may unfold
  return (
    <Pdf
      source={{ uri, cache: true }}
      trustAllCerts={false} // the package trusts every certificate unless it's told not to
      renderActivityIndicator={() => <></>}
      onLoadComplete={onReady}
      onError={onError}
      style={{ width, height }}
    />
  );
};
