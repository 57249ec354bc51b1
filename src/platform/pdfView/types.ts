import type { ViewProps } from 'react-native';

export interface PdfViewProps extends ViewProps {
  url: string;
  onLoadComplete?: () => void;
  /** The document cannot be read. */
  onError?: () => void;
}
