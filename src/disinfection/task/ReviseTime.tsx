/*
 * Lets the user pick an arrival time in a sheet and sends it, either to restart a suspended task
 * or to move the visit of another. RestartTask shows the task and opens the picker, but the chosen
 * time lives in ReviseTime, which hands it down and gets changes back through onTimeChange.
 * Submitting checks first, asks for confirmation, sends, and then closes the sheet and refreshes.
 */
import dayjs from 'dayjs';
import { type RefObject, useState } from 'react';
import { Pressable, View } from 'react-native';
import { formatUtc } from '@/task/formatUtc';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { restartDisinfectionTask, updateDisinfectionArriveTime } from '../disinfectionApi';
import { disinfectionTypeMap } from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import type { DisinfectionTask } from '../types';
import { useDisinfectionRefresh } from '../useDisinfectionRefresh';
import { checkTimeout } from './checkTimeout';

interface RestartTaskProps {
  data: DisinfectionTask;
  /** The time that was chosen before. */
  time?: string;
  onTimeChange: (time: string) => void;
}

/** The task, and when its company is to come. */
export function RestartTask({ data, time, onTimeChange }: RestartTaskProps) {
  const { run } = useRunOnce();
  const { shopId, shopName, disinfectionType, createTime } = data;
  // With time "2030-01-02 10:00:00" and no date from the picker, the same text goes back to the
  // parent. With neither of them, dayjs(undefined) stands for the present moment.
  const choose = async () => {
    const { date } = await showDatePicker({ title: '选择到店日期', mode: 'datetime', date: time });
    // Wheels that were turned away or left where they stood keep the time that they started from.
    onTimeChange(dayjs(date ?? time).format('YYYY-MM-DD HH:mm:ss'));
  };
  return (
    <View className="gap-3 py-3">
      <Text className="font-medium">{`${shopId ?? ''} ${shopName ?? ''}`}</Text>
      <Text className="text-sm text-body">
        {`消杀类型：${(disinfectionType && disinfectionTypeMap[disinfectionType]) ?? ''}`}
      </Text>
      <Text className="text-sm text-body">{`创建时间：${formatTime(createTime)}`}</Text>
      <View className="flex-row items-center">
        <Text className="text-sm text-body">到店时间：</Text>
        <Pressable
          role="button"
          aria-label="到店时间"
          className="min-h-11 flex-1 justify-center rounded-md border border-line px-3 active:opacity-60"
          onPress={() => run(choose)}
        >
          <Text className="text-sm">{time}</Text>
        </Pressable>
      </View>
    </View>
  );
}

interface ReviseTimeProps {
  taskId: ServiceId;
  data: DisinfectionTask;
  arrivalTimeRef: RefObject<PopupHandle | null>;
  /** Restarts a suspended task. */
  isRestartTask?: boolean;
}

/** Takes the time at which the company is expected at the shop. */
export function ReviseTime({ taskId, data, arrivalTimeRef, isRestartTask = false }: ReviseTimeProps) {
  const refresh = useDisinfectionRefresh();
  const { isBusy, run } = useRunOnce();
  const [time, setTime] = useState<string>();
  const title = isRestartTask ? '重启任务' : '修改到店时间';

  // Returns undefined, so submit can show the reason and leave in one statement.
  const refuse = (reason: string) => void showToast({ title: reason, icon: 'none' });
  const submit = async () => {
    const { createTime } = data;
    // The latest arrival that the message names is three days after creation: a task created at
    // 2030-01-02 10:00:00 gives 2030-01-05 10:00:00.
    if (createTime && checkTimeout(createTime)) {
      return refuse(`到店最晚时间为${dayjs(createTime).add(3, 'day').format('YYYY-MM-DD HH:mm:ss')}`);
    }
    if (!time) return refuse('请选择时间');
    if (!(await showModal({ content: `确认${title}吗？` })).confirm) return undefined;
    // Compared only after the confirmation, so a time that passes while the dialog stands open is
    // refused too.
    if (dayjs(time).isBefore(dayjs())) return refuse('所选时间不能必须晚于当前时间');
    const send = isRestartTask ? restartDisinfectionTask : updateDisinfectionArriveTime;
    // The state holds local time as text, and formatUtc is applied only here. If the request
    // rejects, nothing below runs: the sheet stays open with the chosen time.
    await send({ taskId, arriveTime: formatUtc(time) });
    showToast({ title: '修改成功' });
    arrivalTimeRef.current?.onClose();
    return refresh();
  };

  return (
    <Popup
      ref={arrivalTimeRef}
      title={title}
      extraBottom={
        <View className="px-4 pt-3">
          <SubmitButton title="提交" isBusy={isBusy} onPress={() => run(submit)} />
        </View>
      }
    >
      <RestartTask data={data} time={time} onTimeChange={setTime} />
    </Popup>
  );
}
