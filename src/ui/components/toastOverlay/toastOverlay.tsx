import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import errorPicture from '@/assets/images/error.png';
import successPicture from '@/assets/images/success.png';
import { type Callbacks, errorHandler, successHandler } from '@/ui/callbacks';
import { cn } from '@/ui/cn';
import { errorText } from '@/ui/errorText';
import { Text } from '../text/Text';
import { LoadingView } from './LoadingView';
import { BrkToastRootSiblings, clearSlot, holdSlot, showInSlot } from './slot';

interface ToastResult {
  errMsg: string;
}

export interface ShowToastOptions extends Callbacks<ToastResult> {
  title?: string;
  /** Any other text draws like "success". */
  icon?: 'success' | 'error' | 'none' | 'loading' | (string & {});
  /** A picture shown instead of the icon. */
  image?: ImageSourcePropType;
  /** Milliseconds; 0 or less keeps the toast until a hide call or the next show. */
  duration?: number;
  /** Where the box stands; only with the icon "none". */
  position?: 'center' | 'top' | 'bottom';
  /** Dims the screen behind the box. */
  mask?: boolean;
}

export interface ShowLoadingOptions extends Callbacks<ToastResult> {
  title?: string;
  durations?: number;
  mask?: boolean;
}

interface LayerProps {
  mask?: boolean;
  className?: string;
  children: ReactNode;
}

/** Covers the whole screen, so that nothing beneath is pressed while the box stands. */
const Layer = ({ mask, className, children }: LayerProps) => (
  <View
    role="alert"
    className={cn('absolute inset-0 items-center justify-center', mask && 'bg-black/60', className)}
    style={{ zIndex: 10000 }}
  >
    {children}
  </View>
);

/** The dark box with a picture above its title. */
const PictureBox = ({ picture, title }: { picture: ReactNode; title?: string }) => (
  <View className="max-h-[200px] min-h-[120px] min-w-[120px] max-w-[200px] items-center justify-center gap-1 overflow-hidden rounded-xl bg-black/80 px-4 py-3">
    <View className="size-[76px] items-center justify-center">{picture}</View>
    {title ? <Text className="shrink text-center text-[15px] text-white">{title}</Text> : null}
  </View>
);

const picture = (source: ImageSourcePropType) => <Image source={source} style={{ width: 55, height: 55 }} />;

/** The loading box over whatever it is drawn in; `showLoading` draws it over the whole app. */
export const BrkLoading = ({ title, mask }: { title?: string; mask?: boolean }) => (
  <Layer mask={mask}>
    <PictureBox picture={<LoadingView />} title={title} />
  </Layer>
);

const places = { center: '', top: 'justify-start pt-24', bottom: 'justify-end pb-20' };

function draw({ title, icon, image, position = 'center', mask }: ShowToastOptions) {
  if (!image && icon === 'loading') return <BrkLoading title={title} mask={mask} />;
  if (!image && icon === 'none') {
    return (
      <Layer mask={mask} className={places[position]}>
        <View className="w-[180px] rounded-lg bg-black/80 px-4 py-3">
          <Text className="text-center text-sm text-white">{title}</Text>
        </View>
      </Layer>
    );
  }
  const source = image ?? (icon === 'error' ? errorPicture : successPicture);
  return (
    <Layer mask={mask}>
      <PictureBox picture={picture(source)} title={title} />
    </Layer>
  );
}

/** Shows a small dark box above every screen, in place of the one before it. */
export async function showToast(options: ShowToastOptions = {}) {
  const isLoading = options.icon === 'loading';
  const call = isLoading ? 'showLoading' : 'showToast';
  try {
    showInSlot(draw(options), isLoading ? 'loading' : 'toast', options.duration ?? 1500);
    return successHandler(options)({ errMsg: `${call}:ok` });
  } catch (error) {
    return errorHandler(options)({ errMsg: `${call}:fail invalid ${errorText(error)}` });
  }
}

/** Shows the loading box; with `durations` 0 it stays until it is hidden or replaced. */
export const showLoading = ({ title, durations, mask, success, fail, complete }: ShowLoadingOptions) =>
  showToast({ title, icon: 'loading', duration: durations, mask, success, fail, complete });

/**
 * Covers the screen with the loading box until `work` has ended, well or not, and gives back its result. The box is
 * this work's own: no hide call takes it down, other work keeps its box, and a message shown meanwhile is read first.
 * With a `screen` it leaves others free, for work that need not hold up a user who has gone on.
 */
export const withLoading = <Result,>(
  title: string,
  work: () => Promise<Result>,
  { mask, screen }: Pick<ShowLoadingOptions, 'mask'> & { screen?: string } = {},
) => holdSlot({ view: <BrkLoading title={title} mask={mask} />, screen }, work);

const hide = (options: Callbacks<ToastResult>, errMsg: string, takesDown: () => boolean) => {
  try {
    if (takesDown()) clearSlot();
    successHandler(options)({ errMsg });
  } catch (error) {
    errorHandler(options)({ errMsg: error });
  }
};

/** Takes down whatever stands in the slot. */
export const hideToast = (options: Callbacks<ToastResult> = {}) => hide(options, 'showToast:ok', () => true);

/** Takes down the box of `showLoading` or a permission card; a toast that has taken its place stays to be read. */
export const hideLoading = (options: Callbacks<ToastResult> = {}) =>
  hide(options, 'showLoading:ok', () => BrkToastRootSiblings.getState().standing?.kind !== 'toast');
