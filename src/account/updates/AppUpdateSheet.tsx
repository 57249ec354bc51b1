/*
 * Follows a download through the update store, which the update flow fills, and offers the buttons
 * that fit its state. Progress, failure and `force` come from the store, while the props only say
 * what the buttons do. So the sheet can change under the user's hands: once `force` is released,
 * the button to go on in the background appears. Closing happens in two steps, the end of the
 * showing and then `remove` after the slide.
 */
import { useWindowDimensions, View } from 'react-native';
import { phone } from '@/platform/phone';
import { Button } from '@/ui/components/button/Button';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { Progress } from '@/ui/components/progress/Progress';
import { ActionSheetRoot } from '@/ui/components/sheet/sheetParts';
import { Text } from '@/ui/components/text/Text';
import { useAppUpdateStore } from './useAppUpdateStore';

interface AppUpdateSheetProps {
  /** A package is loaded, not only a new script. */
  isFullUpdate?: boolean;
  onConfirm: () => void;
  onClose: () => void;
  /**
   * When left out, the retry button merely closes the sheet.
   */
  onRetry?: () => void;
  /** Takes the sheet away once it has slid out. */
  remove: () => void;
}

const megabytes = (bytes: number) => `${Math.round(bytes / 1024 / 1024).toFixed(2)}MB`;

/** How far a download is, and what can be done with it. */
export function AppUpdateSheet({ isFullUpdate, onConfirm, onClose, onRetry, remove }: AppUpdateSheetProps) {
  const { visible, end, isOver } = useShowing();
  const { width } = useWindowDimensions();
  const { progress, received, total, force, error, cancel } = useAppUpdateStore();
  /** The store on the phone does it all. */
  const isAtStore = phone.os === 'ios' && !!isFullUpdate;
  // Progress may be rounded: 996 of 1000 bytes is 99.6 percent, which the flow stores as 100. The
  // package may thus not be ready yet when this turns true.
  const isDone = progress === 100;
  const hasFailed = error || cancel;

  const close = () => end(onClose);
  // Does not end the showing itself, unlike the other two. The check ignores presses made while
  // the sheet slides out.
  const confirm = () => {
    if (!isOver()) onConfirm();
  };
  // A second press during the slide must not start a second download, hence the check before
  // onRetry.
  const retry = () => {
    if (isOver()) return;
    onRetry?.();
    close();
  };

  // The store case comes first because its progress stays at 0 and would otherwise read as a
  // running download.
  const title = () => {
    if (isAtStore) return '请前往 App Store 下载更新';
    if (error) return '下载失败，请重新下载';
    return isDone ? '下载完成' : '正在下载更新...';
  };
  // At 40 percent without failure, a forced update shows no button and others show 后台执行. At 100
  // the install button joins, beside 关闭 if not forced.
  return (
    <ActionSheetRoot
      open={visible}
      onClosed={remove}
      onRequestClose={() => {
        // A forced sheet swallows the request and stays.
        if (!force) close();
        return true;
      }}
    >
      <View className="gap-5 px-3 pb-4 pt-6">
        <Text className="text-center text-lg font-medium">{title()}</Text>
        {!isDone && !isAtStore && (
          <View className="gap-2">
            <Progress value={progress} className="h-2" style={{ width: width - 24 }} />
            <Text className="text-right text-sm text-muted-foreground">
              {`${megabytes(received)}/${megabytes(total)}`}
            </Text>
          </View>
        )}
        <View className="gap-3">
          {!force && !hasFailed && (
            <Button variant="outline" onPress={close}>
              <Text>{isDone || isAtStore ? '关闭' : '后台执行'}</Text>
            </Button>
          )}
          {(isDone || isAtStore) && (
            <Button onPress={confirm}>
              <Text>立即安装</Text>
            </Button>
          )}
          {hasFailed && (
            <Button onPress={retry}>
              <Text>重新下载</Text>
            </Button>
          )}
        </View>
      </View>
    </ActionSheetRoot>
  );
}
