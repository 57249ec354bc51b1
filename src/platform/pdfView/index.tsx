import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './types';

/** The pages of a document, which stays on the phone once it was loaded. */
export const PdfView = ({ url, ...props }: PdfViewProps) => (
  // The viewer would trust any certificate unless told otherwise.
  <Pdf source={{ uri: url, cache: true }} trustAllCerts={false} {...props} />
);
