/*
 * Draws the buttons below the selected worksheet and passes presses on to the screen. The selected
 * position comes from `useRecognizeResult`, the task from `useSelfStore`, and `bottomBarOf`
 * applies the rules to both. Sending is left to the callbacks in the props; only identifying is
 * started here.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import { Button, type ButtonProps } from '@/ui/components/button/Button';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';
import useDebounce from '@/ui/hooks/useDebounce';
import { useInsets } from '@/ui/hooks/useInsets';
import { useRecognizeResult } from '../../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';
import { bottomBarOf } from './executionRules';

interface BottomBarProps {
  /** Whether products of the task have been identified. */
  continueIdentify: boolean;
  /** Whether something is being sent. */
  isBusy: boolean;
  /**
   * Concerns the whole task and so takes no index; the other callbacks are given the position of
   * the selected worksheet.
   */
  submitTaskSheet: () => void;
  submitSelfSheet: (index: number) => void;
  /**
   * Used in place of `submitSelfSheet` when the worksheet can be identified.
   */
  submitValidSheet: (index: number) => void;
  revokeSelfSheet: (index: number) => void;
}

/**
 * The remaining props are spread last, so a `disabled` or `className` given by a caller replaces
 * the one set here.
 */
const BarButton = ({ title, isBusy, ...props }: ButtonProps & { title: string; isBusy?: boolean }) => (
  <Button className="flex-1 flex-row gap-2" disabled={isBusy} {...props}>
    {isBusy && <Circular size={18} />}
    <Text numberOfLines={1}>{title}</Text>
  </Button>
);

/** What can be done with the selected worksheet. */
export const BottomBar = memo(function BottomBar({
  continueIdentify,
  isBusy,
  submitTaskSheet,
  submitSelfSheet,
  submitValidSheet,
  revokeSelfSheet,
}: BottomBarProps) {
  // Added to 8 points of padding, which keeps the buttons above the system's bottom edge.
  const { bottom } = useInsets();
  const { takePhotoPermission } = useScanValidImage();
  const index = useRecognizeResult((state) => state.worksheetIndex);
  // True from either a scan begun here or products identified earlier. Where products can be
  // identified, the submit button waits for this, and the identify button then offers to continue.
  const isIdentifying = useRecognizeResult((state) => state.isReorganize) || continueIdentify;
  const { canWithdraw, canIdentify, submitText, canSubmitTask } = useSelfStore(
    useShallow(({ selfTaskDetail }) => bottomBarOf(selfTaskDetail, index)),
  );

  // The leading call acts on the first tap at once; without a trailing one, a second tap 400 ms
  // later does not start another scan.
  const identify = useDebounce(
    () => {
      // Set before the permission is asked for, so the bar changes whatever comes of that request.
      useRecognizeResult.getState().setIsReorganize(true);
      takePhotoPermission();
    },
    1000,
    { leading: true, trailing: false },
  );

  // Leaves out the whole bar, with its border and padding, when there is no button to hold.
  if (!canWithdraw && !canIdentify && !submitText && !canSubmitTask) return null;
  return (
    <View
      className="flex-row gap-3 border-t border-[#F2F3F5] bg-white px-4 pt-2"
      style={{ paddingBottom: bottom + 8 }}
    >
      {canIdentify && (
        <BarButton variant="outline" title={isIdentifying ? '继续识别' : '识别'} onPress={identify} />
      )}
      {canWithdraw && (
        <BarButton
          variant={canSubmitTask ? 'outline' : 'default'}
          title="撤回检查表"
          isBusy={isBusy}
          onPress={() => revokeSelfSheet(index)}
        />
      )}
      {submitText && (!canIdentify || isIdentifying) ? (
        <BarButton
          title={submitText}
          isBusy={isBusy}
          onPress={() => (canIdentify ? submitValidSheet : submitSelfSheet)(index)}
        />
      ) : null}
      {canSubmitTask && <BarButton title="提交" isBusy={isBusy} onPress={submitTaskSheet} />}
    </View>
  );
});
