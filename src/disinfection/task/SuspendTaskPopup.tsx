/*
 * Asks why a task is to be suspended and sends the answer after a confirmation. The reasons come
 * from the server, with a fixed last option that opens a text field. The choice and the text live
 * here and are cleared whenever the sheet closes, so each opening starts blank.
 */
import { useQuery } from '@tanstack/react-query';
import { type RefObject, useState } from 'react';
import { View } from 'react-native';
import type { ServiceId } from '@/task/types';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { getSuspendReasonList, suspendDisinfectionTask } from '../disinfectionApi';
import { useDisinfectionRefresh } from '../useDisinfectionRefresh';

/**
 * Kept as one constant object because suspend recognises it by identity; a copy in the options
 * would not be seen as the free-text case.
 */
const other = { id: 'other', reason: '其他' };

interface SuspendTaskPopupProps {
  /** The task; without it, the one with which the sheet is opened. */
  id?: ServiceId;
  popupRef: RefObject<PopupHandle | null>;
}

export function SuspendTaskPopup({ id, popupRef }: SuspendTaskPopupProps) {
  const refresh = useDisinfectionRefresh();
  const { isBusy, run } = useRunOnce();
  // The value passed when the sheet is opened, used as the task's id only if the id prop is
  // missing.
  const [openedFor, setOpenedFor] = useState<unknown>();
  const [chosen, setChosen] = useState<string>();
  const [otherReason, setOtherReason] = useState('');
  const { data: reasons = [] } = useQuery({
    queryKey: ['suspendReasonList'],
    // A query function must not resolve to undefined, so an empty answer becomes an empty list.
    // Until reasons arrive, the fixed option alone is offered.
    queryFn: async () => (await getSuspendReasonList()) ?? [],
  });
  // The position keeps two equal reasons apart: "A" listed twice becomes "A_0" and "A_1". The
  // added suffix also keeps a server reason from matching the id "other".
  const options = [...reasons.map((reason, position) => ({ id: `${reason}_${position}`, reason })), other];
  const close = () => popupRef.current?.onClose();

  const suspend = async () => {
    const option = options.find((each) => each.id === chosen);
    const isOther = option === other;
    if (!option || (isOther && !otherReason)) {
      showToast({ title: option ? '请填写中止理由' : '请选择中止理由', icon: 'none' });
      return;
    }
    if (!(await showModal({ content: '确认中止任务吗？' })).confirm) return;
    // Text typed for the free option stays in the state when another reason is picked afterwards,
    // so it is sent only if that option is still the chosen one.
    await suspendDisinfectionTask({
      taskId: Number(id ?? openedFor),
      reasonInfo: { reason: option.reason, otherReason: isOther ? otherReason.trim() : undefined },
    });
    showToast({ title: '成功' });
    // TaskDetail mounts this sheet only for a WAIT task, so it may be gone once the refresh is
    // over; close then finds no handle and does nothing.
    await refresh();
    close();
  };

  return (
    <Popup
      ref={popupRef}
      title="中止理由"
      isSoftView
      onInitValueChange={setOpenedFor}
      onVisibleChange={(visible) => {
        if (visible) return;
        setChosen(undefined);
        setOtherReason('');
      }}
      extraBottom={
        <View className="flex-row gap-3 px-4 pt-3">
          <Button variant="outline" className="flex-1" disabled={isBusy} onPress={close}>
            <Text>取消</Text>
          </Button>
          <SubmitButton className="flex-1" title="确认中止" isBusy={isBusy} onPress={() => run(suspend)} />
        </View>
      }
    >
      <View className="gap-3 py-3">
        <Checkbox.Group
          options={options.map(({ id: value, reason }) => ({ value, label: reason }))}
          deselect={false}
          value={chosen}
          onChange={(value) => setChosen(value as string)}
        />
        {chosen === other.id && (
          <Textarea
            placeholder="请填写中止理由"
            maxLength={80}
            value={otherReason}
            onChangeText={setOtherReason}
          />
        )}
      </View>
    </Popup>
  );
}
