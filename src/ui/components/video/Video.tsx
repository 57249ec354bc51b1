/*
 * Draws a video view whose player is made here from `source`; the props type leaves `player` out,
 * so callers cannot pass another.
 */
import { useVideoPlayer, type VideoSource, VideoView, type VideoViewProps } from 'expo-video';
import { withUniwind } from 'uniwind';

const StyledVideo = withUniwind(VideoView);

export interface VideoProps extends Omit<VideoViewProps, 'player'> {
  className?: string;
  source: VideoSource;
}

/** A video with the phone's own controls. */
export function Video({ source, ...props }: VideoProps) {
  return <StyledVideo player={useVideoPlayer(source)} {...props} />;
}
