/*
 * Draws a sheet with a text field for the reason and its buttons, and sends the rejection with
 * that reason. An empty reason ends in a toast before a request is made; otherwise the sheet
 * awaits the service, then runs onConfirm and onUpdate.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NormalTaskStatusEnum } from '@/task/vocabulary/taskCenterEnums';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { SheetButtons } from './SheetButtons';
import type { RoutineSheetProps } from './sheet';
import { followFailure, useTaskNormal } from './useTaskNormal';

/** Asks why the user rejects a task, and stays with the text until the service has taken it. */
export function TaskProgressReject({ task, onConfirm, onCancel, ...events }: RoutineSheetProps) {
  const [remark, setRemark] = useState('');
  const { handleReceiveNormalTask } = useTaskNormal();

  const reject = async () => {
    if (!remark) {
      showToast({ title: '请填写理由', icon: 'none' });
      return;
    }
    // A failure goes to followFailure with the sheet's remaining callbacks. The typed reason is
    // not cleared here, so it can be sent again while the sheet stays open.
    await handleReceiveNormalTask({
      taskUserId: task.taskUserId,
      taskStatus: NormalTaskStatusEnum.Rejected,
      remark,
      action: '拒绝',
    }).catch(followFailure(events));
    onConfirm?.();
    events.onUpdate?.();
  };

  return (
    <View className="p-4">
      <Textarea
        className="h-32"
        maxLength={400}
        placeholder="填写拒绝理由"
        value={remark}
        onChangeText={setRemark}
      />
      <SheetButtons confirmText="确认拒绝" confirm={reject} onCancel={onCancel} />
    </View>
  );
}
