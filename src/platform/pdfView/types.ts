import type { ViewProps } from 'react-native';

export interface PdfViewProps extends ViewProps {
  url: string;
  /** The document cannot be read. */
  onError?: () => void;
}
