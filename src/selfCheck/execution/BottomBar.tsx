import { useShallow } from 'zustand/react/shallow';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import type { ServiceId } from '@/task/types';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';
import { type BarAction, bottomBarOf } from './executionRules';

interface BottomBarProps {
  /** Whether products of the task have been identified. */
  continueIdentify: boolean;
  /** Whether something is being sent. */
  isBusy: boolean;
  /** What its buttons do with the worksheet. */
  actions: Record<BarAction, (worksheetId?: ServiceId) => void>;
}

/** What can be done with the selected worksheet. */
export function BottomBar({ continueIdentify, isBusy, actions }: BottomBarProps) {
  const { takePhotoPermission } = useScanValidImage();
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const isIdentifying = useRecognizeResult((state) => state.isReorganize) || continueIdentify;
  const { main, side, submitText } = useSelfStore(
    useShallow(({ selfTaskDetail }) => bottomBarOf(selfTaskDetail, index, isIdentifying)),
  );

  const worksheetId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetId);

  // The scan view takes a moment to open.
  const identify = useDebounce(
    () => {
      useRecognizeResult.getState().setIsReorganize(true);
      takePhotoPermission();
    },
    1000,
    { leading: true, trailing: false },
  );

  if (!main && !side) return null;
  return (
    <ScreenFooter>
      {side === 'identify' && (
        <Button variant="outline" className="flex-1 px-2" onPress={identify}>
          <Text>{isIdentifying ? '继续识别' : '识别'}</Text>
        </Button>
      )}
      {side === 'withdraw' && (
        <Button
          variant="outline"
          className="flex-1 px-2"
          disabled={isBusy}
          onPress={() => actions.withdraw(worksheetId)}
        >
          <Text>撤回检查表</Text>
        </Button>
      )}
      {main && (
        <SubmitButton
          className="flex-1 bg-submit px-2"
          title={submitText}
          // The screen is covered meanwhile; half the bar has no room for a second sign of it.
          disabled={isBusy}
          onPress={() => actions[main](worksheetId)}
        />
      )}
    </ScreenFooter>
  );
}
