import { StyleSheet, View } from 'react-native';
import type { VideoStillProps, VideoViewProps } from './types';

export const VideoView = ({ source, onReady, onError, ...props }: VideoViewProps) => (
  <View {...props}>
    {/* biome-ignore lint/a11y/useMediaCaption: shops film without a text. */}
    <video
      src={source.uri}
      controls
      playsInline
      style={{ width: '100%', height: '100%' }}
      onLoadedData={onReady}
      onError={onError}
    />
  </View>
);

/** The first picture of a video, over the whole parent. */
export const VideoStill = ({ uri }: VideoStillProps) => (
  <View style={StyleSheet.absoluteFill}>
    <video src={uri} muted preload="metadata" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
  </View>
);
