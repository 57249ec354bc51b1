import { View } from 'react-native';
import type { VideoViewProps } from './types';

export const VideoView = ({ source, onError, ...props }: VideoViewProps) => (
  <View {...props}>
    {/* biome-ignore lint/a11y/useMediaCaption: shops film without a text. */}
    <video
      src={source.uri}
      controls
      playsInline
      style={{ width: '100%', height: '100%' }}
      onError={onError}
    />
  </View>
);
