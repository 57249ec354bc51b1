import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './types';

/** The pages of a document, which stays on the phone once it was loaded. */
export const PdfView = ({ url, ...props }: PdfViewProps) => (
  <Pdf
    source={{ uri: url, cache: true }}
    // The viewer would trust any certificate unless told otherwise.
    trustAllCerts={false}
    // In place of its black digits: whoever shows a document tells that it loads.
    renderActivityIndicator={() => <></>}
    {...props}
  />
);
