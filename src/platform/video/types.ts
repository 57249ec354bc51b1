import type { ViewProps } from 'react-native';

export interface VideoViewProps extends ViewProps {
  source: { uri: string };
  /** The video can be played from now on. */
  onReady?: () => void;
  /** The video cannot be played. */
  onError?: () => void;
}

export interface VideoStillProps {
  uri: string;
}
