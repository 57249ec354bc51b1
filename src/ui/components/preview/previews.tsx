import type { ReactNode } from 'react';
import { Dimensions, View } from 'react-native';
import type { Size } from '@/platform/imageFiles/types';
import { VideoView } from '@/platform/video';
import { type Callbacks, successHandler } from '@/ui/callbacks';
import { resizeImage } from '@/ui/images/resizeImage';
import { Carousel } from '../carousel/Carousel';
import { type ModalResult, openRootOverlay, overlayFailure } from '../overlay/openRootOverlay';
import { endWithAll } from '../overlay/rootOverlay';
import { useShownScreen } from '../overlay/showOverlay';
import { showToast } from '../toastOverlay/toastOverlay';
import { PdfPages } from './PdfPages';
import { PicturePage, pictureFailure } from './PicturePage';
import { PreviewComponent, topInset } from './PreviewComponent';
import { Viewer } from './Viewer';
import { WatermarkView } from './WatermarkView';
import { ZoomableImage } from './ZoomableImage';

interface PreviewOptions extends Callbacks<ModalResult> {
  /** Shows the button "删除"; the preview itself deletes nothing. */
  showRemove?: boolean;
}

interface Watermark {
  watermarkText?: string;
  watermarkColor?: string;
}

export interface PreviewImageOptions extends PreviewOptions, Watermark {
  /** The picture's address, or with `multi` those of all. */
  url: string | readonly string[];
  /** Shows all pictures side by side instead of one to zoom into. */
  multi?: boolean;
  /** The picture of `multi` that is shown first. */
  selectedIndex?: number;
}

export interface PreviewPdfOptions extends PreviewOptions {
  url: string;
}

export interface PreviewVideoOptions extends PreviewOptions, Watermark {
  url: string;
}

const closed = (name: string) => ({ errMsg: `${name}:ok`, confirm: false, cancel: true });

/** Opens a viewer in the dark frame; `confirm` answers that the user wants the medium deleted. */
const preview = (name: string, { showRemove, ...callbacks }: PreviewOptions, viewer: ReactNode) =>
  openRootOverlay<ModalResult>(name, callbacks, closed(name), (answer) => (
    <PreviewComponent
      showRemove={showRemove}
      onClose={() => answer()}
      onRemove={() => answer({ errMsg: `${name}:ok`, confirm: true, cancel: false })}
    >
      {viewer}
    </PreviewComponent>
  ));

/** Another one whenever the user leaves the screen that they are at. */
let stay = {};
const leave = () => {
  stay = {};
};
useShownScreen.subscribe(leave);
endWithAll(leave);

/** Shows a picture to zoom into, or several to page through. */
export async function previewImage({
  url,
  multi = false,
  selectedIndex = 0,
  watermarkText,
  watermarkColor,
  ...options
}: PreviewImageOptions) {
  const uris = [url].flat();
  const { width, height } = Dimensions.get('window');
  const watermark = { text: watermarkText, color: watermarkColor, length: 3, itemHeight: 60 };
  if (multi) {
    return preview(
      'previewImage',
      options,
      <WatermarkView {...watermark}>
        <View className="flex-1 justify-center">
          <Carousel width={width} height={height / 2} selectedIndex={selectedIndex}>
            {uris.map((uri, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the list stays as it is, and may name a picture twice.
              <PicturePage key={index} uri={uri} width={width} height={height / 2} />
            ))}
          </Carousel>
        </View>
      </WatermarkView>,
    );
  }
  const [uri = ''] = uris;
  const stayAtPress = stay;
  let size: Size;
  try {
    size = await resizeImage(uri, width, (height * 2) / 3);
  } catch (error) {
    if (stay === stayAtPress) showToast({ title: pictureFailure, icon: 'none' });
    throw overlayFailure('previewImage', options, error);
  }
  // A photo may take long to come, and the user has gone on meanwhile.
  if (stay !== stayAtPress) return successHandler(options)(closed('previewImage'));
  return preview(
    'previewImage',
    options,
    <WatermarkView {...watermark}>
      <Viewer failure={pictureFailure}>
        {(fail) => <ZoomableImage uri={uri} width={width} height={size.height} onError={fail} />}
      </Viewer>
    </WatermarkView>,
  );
}

/** Shows the pages of a PDF document. */
export function previewPdf({ url, ...options }: PreviewPdfOptions) {
  const { width, height } = Dimensions.get('window');
  return preview(
    'previewPdf',
    options,
    // Gives way to the close button's row, or the last lines would lie below the screen.
    <View style={{ width, height: height - topInset(), flexShrink: 1 }}>
      <PdfPages url={url} />
    </View>,
  );
}

export function previewVideo({ url, watermarkText, watermarkColor, ...options }: PreviewVideoOptions) {
  const { width, height } = Dimensions.get('window');
  return preview(
    'previewVideo',
    options,
    <WatermarkView text={watermarkText} color={watermarkColor} length={3} itemHeight={60}>
      <View style={{ width, height: height / 2 }}>
        <Viewer failure="视频无法播放">
          {(fail) => <VideoView source={{ uri: url }} style={{ flex: 1 }} onError={fail} />}
        </Viewer>
      </View>
    </WatermarkView>,
  );
}
