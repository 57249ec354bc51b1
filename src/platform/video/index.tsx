import { useEventListener } from 'expo';
import { Image } from 'expo-image';
import { VideoView as PlatformVideo, useVideoPlayer } from 'expo-video';
import { StyleSheet, View } from 'react-native';
import { phone } from '../phone';
import type { VideoStillProps, VideoViewProps } from './types';

/** A video with the phone's own controls. */
export function VideoView({ source, onReady, onError, ...props }: VideoViewProps) {
  const player = useVideoPlayer(source);
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') onReady?.();
    if (status === 'error') onError?.();
  });
  return (
    <View {...props}>
      <PlatformVideo player={player} style={StyleSheet.absoluteFill} />
    </View>
  );
}

function PausedVideo({ uri }: VideoStillProps) {
  const player = useVideoPlayer(uri);
  return (
    <PlatformVideo
      player={player}
      nativeControls={false}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
    />
  );
}

/** The first picture of a video, over the whole parent. Only Android reads it as it reads a photo. */
export const VideoStill = ({ uri }: VideoStillProps) =>
  phone.os === 'ios' ? <PausedVideo uri={uri} /> : <Image source={{ uri }} style={StyleSheet.absoluteFill} />;
