/*
 * Filters a list down to its pictures and shows them in a pager that starts at the target. The
 * pager waits for the measured size, as its pages need a fixed width and height. Turning a page
 * moves the window of mounted photos at once and tells the owner of the new picture a little
 * later.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, View } from 'react-native';
import failedPicture from '@/assets/images/icon_failed.png';
import { PagerView } from '@/platform/pagerView';
import { ZoomableImage } from '@/ui/components/preview/ZoomableImage';
import { kitApp } from '@/ui/kitApp';
import { pathOfAddress } from '../files/mediaTypes';
import type { UploadItem, UploadList } from '../types';
import type { ViewerProps } from './types';

/**
 * Extensions match in all lower or all upper case; "a.Jpg" is no picture here unless the main
 * app's type says so.
 */
const picture = /\.(png|jpe?g|PNG|JPE?G)$/;

const findPictures = (list: UploadList) =>
  list.filter(
    (item): item is UploadItem =>
      !!item &&
      (picture.test(pathOfAddress(item.previewPath)) || (kitApp() === 'main' && item.type === 'image')),
  );

/** The place of the target, also in a list that was made anew with other keys; else the first. */
function findPlace(pictures: readonly UploadItem[], { key, previewPath }: UploadItem) {
  const place = pictures.findIndex((item) => item.key === key);
  // When neither the key nor the address is found, findIndex gives -1, which Math.max turns into
  // page 0.
  return Math.max(0, place === -1 ? pictures.findIndex((item) => item.previewPath === previewPath) : place);
}

interface PageProps {
  uri: string;
  width: number;
  height: number;
  onPress: () => void;
}

function Page({ uri, onPress, ...size }: PageProps) {
  // Starts anew whenever the page is mounted, so a picture that failed is tried again after it has
  // been two pages away and comes back.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (state === 'failed') {
    return (
      <Pressable aria-label="关闭" className="items-center justify-center" style={size} onPress={onPress}>
        <Image aria-label="图片加载失败" source={failedPicture} style={{ width: 200, height: 200 }} />
      </Pressable>
    );
  }
  return (
    <View style={size}>
      <ZoomableImage
        isPaged
        uri={uri}
        {...size}
        onPress={onPress}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
      />
      {state === 'loading' && (
        <View className="absolute inset-0 items-center justify-center" pointerEvents="none">
          <ActivityIndicator color="#fff" />
        </View>
      )}
    </View>
  );
}

/** Pages through the pictures of a list, each to zoom into. */
export function ImagePreview({ target, list, onClose, onChangeCurrent }: ViewerProps) {
  const pictures = findPictures(list);
  const [size, setSize] = useState({ width: 0, height: 0 });
  // Computed on the first render only. The owner may pass the current picture back as the target,
  // and that must not move the pager.
  const [page, setPage] = useState(() => findPlace(pictures, target));
  const turn = (next: number) => {
    // Set without delay because it decides which photos are mounted: on page 3 these are pages 2,
    // 3 and 4, and the others are null.
    setPage(next);
    const item = pictures[next];
    if (item) setTimeout(() => onChangeCurrent(item), 200);
  };
  return (
    <View className="flex-1 bg-black" onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size.width > 0 && (
        <PagerView
          initialPage={page}
          onPageSelected={turn}
          pages={pictures.map((item, index) =>
            // Photos far off the page would only fill the memory.
            Math.abs(index - page) > 1 ? null : (
              <Page
                key={item.previewPath}
                uri={item.previewPath ?? ''}
                width={size.width}
                height={size.height}
                onPress={onClose}
              />
            ),
          )}
        />
      )}
    </View>
  );
}
