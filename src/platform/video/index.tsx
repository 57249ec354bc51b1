import { VideoView as PlatformVideo, useVideoPlayer } from 'expo-video';
import { StyleSheet, View } from 'react-native';
import type { VideoViewProps } from './types';

/** A video with the phone's own controls. */
export function VideoView({ source, ...props }: VideoViewProps) {
  const player = useVideoPlayer(source);
  return (
    <View {...props}>
      <PlatformVideo player={player} style={StyleSheet.absoluteFill} />
    </View>
  );
}
