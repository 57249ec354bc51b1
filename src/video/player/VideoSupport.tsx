import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VideoSurfaceView } from '@/platform/cameraSdk';
import { startAt } from './startAt';
import { useEvents } from './useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from './useVideoStatus';

/** Where the camera's picture is shown. Whatever runs ends when it cannot be seen. */
export function VideoSupport() {
  const { playLocalRecord, stopPlayback, stopVideo, closeRecord, closeTalk } = useEvents();
  const [surface, setSurface] = useState<{ tag?: number }>();
  const isFocused = useIsFocused();
  const shown = isFocused ? surface : undefined;

  useLayoutEffect(() => {
    if (!shown) return;
    const { setVideoTag, setHasSurface, tab, playBackItem, time } = useVideoStatus.getState();
    setVideoTag(shown.tag);
    setHasSurface(true);
    // The live picture is started by the list of the cameras.
    if (tab === TabType.PLAYBACK && playBackItem) playLocalRecord(startAt(playBackItem, time));
    return () => {
      setHasSurface(false);
      setVideoTag(undefined);
      if (useVideoStatus.getState().isTalking) closeTalk();
      closeRecord();
      stopPlayback();
      stopVideo();
    };
  }, [shown, playLocalRecord, stopPlayback, stopVideo, closeRecord, closeTalk]);

  return (
    <VideoSurfaceView
      style={styles.surface}
      onSurfaceViewCreated={(tag) => setSurface({ tag })}
      onSurfaceViewDestroyed={() => setSurface(undefined)}
    />
  );
}

const styles = StyleSheet.create({
  // The controls over it are white.
  surface: { width: '100%', height: '100%', backgroundColor: '#000' },
});
