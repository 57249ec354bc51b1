import { useEventListener } from 'expo';
import { VideoView as PlatformVideo, useVideoPlayer } from 'expo-video';
import { StyleSheet, View } from 'react-native';
import type { VideoViewProps } from './types';

/** A video with the phone's own controls. */
export function VideoView({ source, onError, ...props }: VideoViewProps) {
  const player = useVideoPlayer(source);
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  return (
    <View {...props}>
      <PlatformVideo player={player} style={StyleSheet.absoluteFill} />
    </View>
  );
}
