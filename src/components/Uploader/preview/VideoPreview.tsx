import { useState } from 'react';
import { VideoView } from '@/platform/video';
import { Viewer } from '@/ui/components/preview/Viewer';
import { DarkArea } from './DarkArea';
import type { ViewerProps } from './types';

export function VideoPreview({ target: { previewPath = '' } }: ViewerProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <DarkArea isLoading={isLoading}>
      <Viewer failure="视频无法播放">
        {(fail) => (
          <VideoView
            source={{ uri: previewPath }}
            style={{ flex: 1 }}
            onReady={() => setLoading(false)}
            onError={() => {
              setLoading(false);
              fail();
            }}
          />
        )}
      </Viewer>
    </DarkArea>
  );
}
