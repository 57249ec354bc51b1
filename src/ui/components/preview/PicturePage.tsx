/*
 * Shows one picture in a box of the given size, with an indicator until it has loaded. The viewer
 * around it passes down a fail function, and an error of the image calls it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CachedImage } from '../image/CachedImage';
import { MediumLoading } from './MediumLoading';
import { Viewer } from './Viewer';

export const pictureFailure = '图片无法显示';

interface PicturePageProps {
  uri: string;
  width: number;
  height: number;
}

/** One of several pictures to page through. */
export function PicturePage({ uri, width, height }: PicturePageProps) {
  // Only a load ends this; after an error the viewer drops the indicator together with the image.
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={{ width, height }}>
      <Viewer failure={pictureFailure}>
        {(fail) => (
          <>
            {isLoading && <MediumLoading />}
            <CachedImage
              aria-label="图片"
              className="size-full"
              source={{ uri }}
              resizeMode="contain"
              onLoad={() => setLoading(false)}
              onError={fail}
            />
          </>
        )}
      </Viewer>
    </View>
  );
}
