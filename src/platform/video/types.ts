import type { ViewProps } from 'react-native';

export interface VideoViewProps extends ViewProps {
  source: { uri: string };
}
