/*
 * Draws the sheet in which a user raises a task's progress with a slider, adds a remark and files,
 * and sends them as one report. The value shown and sent is the higher of the user's choice and
 * the progress already known, which comes from the props or from the service. Submitting checks
 * the value and the files, send delivers the report or finds that it has arrived before, and then
 * the draft is dropped and the callbacks run.
 */
import { isEqual } from 'es-toolkit';
import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Slider } from '@/platform/slider';
import type { ScreenNavigation } from '@/shell/navigation/useIsCutOff';
import { untilDone } from '@/shell/untilDone';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { earlierTaken, sendOnce } from '@/task/answering/submits';
import { getTaskProgress, type ProgressFile, useQueryTaskProgress } from '@/task/taskApi/routineTasks';
import { RequiredStatusEnum } from '@/task/vocabulary/taskCenterEnums';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { shownScreen } from '@/ui/components/overlay/showOverlay';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { RoutineSheetProps } from './sheet';
import { useTaskNormal } from './useTaskNormal';

interface TaskProgressProcessProps extends RoutineSheetProps {
  /** A report of progress, or the last one. */
  action: 'progress' | 'finish';
  /** Where the slider starts, and below which it cannot go; asked for when there is none. */
  scheduleValue?: number;
  /** The screen beneath the sheet. */
  beneath?: ScreenNavigation;
}

const refuse = (title: string) => showToast({ title, icon: 'none', position: 'top' });

const isRequired = (flag?: number) => flag === RequiredStatusEnum.required;

/** Reports how far the user has come with a task, in words and files. */
export function TaskProgressProcess({
  task,
  action,
  scheduleValue,
  beneath,
  onUpdate,
  onFailure,
  onConfirm,
}: TaskProgressProcessProps) {
  const { taskUserId, updateAttachRequired, finishAttachRequired } = task;
  // The action is part of the key, so an unfinished update and an unfinished last report of one
  // task do not overwrite each other.
  const draft = `routine ${action} ${taskUserId}`;
  const found = useFoundDraft<{ chosen: number; remark: string; files: ProgressFile[] }>(draft);
  const [chosen, setChosen] = useState(found?.chosen ?? 0);
  const [remark, setRemark] = useState(found?.remark ?? '');
  const [files, setFiles] = useState(found?.files ?? []);
  // The last report handed over for sending; send compares the next one with it, to tell a repeat
  // from a changed report.
  const tried = useRef<object>(undefined);
  const isGone = useIsGone();
  // run is used for adding a file as well as for sending, so isBusy alone cannot tell the two
  // apart; adding marks the first case.
  const { isBusy, run } = useRunOnce();
  const adding = useRunOnce();
  const forgetDraft = useKeepDraft(draft, () => ({ chosen, remark, files }), {
    isAdding: adding.isBusy,
    isSending: isBusy && !adding.isBusy,
    beneath,
  });
  const { selectProgressFile, handleUpdateTaskProgress } = useTaskNormal();
  const reported = useQueryTaskProgress({
    queryKey: 'queryTaskProgress',
    params: { taskUserId },
    enabled: !scheduleValue,
    // Asked again after a lost reply, it would hold the very report that is to be sent once more.
    staleTime: Number.POSITIVE_INFINITY,
  });

  // A scheduleValue of 0 counts as none, so the service's answer is used, and 0 until that comes.
  // With 20 chosen and 60 reported, progress is 60.
  const base = scheduleValue || reported.data || 0;
  const progress = Math.max(chosen, base);
  const isFinish = action === 'finish';
  const isMarked = isRequired(isFinish ? finishAttachRequired : updateAttachRequired);

  // Adds to the list as it stands when the picker returns, since files can still be removed
  // meanwhile. Nothing picked leaves the list alone.
  const addFile = async () => {
    const file = await selectProgressFile();
    if (file) setFiles((before) => [...before, file]);
  };

  /**
   * Tells whether the report counts: one from before, of which only the progress is known, may have been taken in its
   * place. A report that does not raise the progress leaves no trace by which it could be told to have arrived.
   */
  const send = async (value: number, before: number) => {
    // From 60 to 70, a service that says 70 proves the arrival. From 100 to 100 the first test
    // fails, and the service is not even asked.
    const isTaken = async () => before < value && (await getTaskProgress(taskUserId)) >= value;
    // Holds the remark and files of the render in which submit was pressed, so a retry sends the
    // same text even if the fields change.
    const report = { taskUserId, progress: value, remark, fileList: files };
    // Without a new request, this stays true for a report equal to the one tried before and false
    // for one with, say, another remark.
    let isOwn = isEqual(report, tried.current);
    const sendReport = () => {
      isOwn = true;
      // Noted before the request goes out, so that it is known even when the reply is lost.
      tried.current = report;
      return handleUpdateTaskProgress(report);
    };
    try {
      await untilDone(
        () => sendOnce(`routine progress ${taskUserId}`, sendReport, isTaken),
        '进度没有提交，是否重试？',
        () => isGone.current,
      );
      return isOwn;
    } catch (error) {
      // The error goes on to submit, which then skips dropping the draft and calling onConfirm and
      // onUpdate.
      onFailure?.();
      throw error;
    }
  };

  const submit = async () => {
    // The progress that the service knows may be higher than what was chosen before it was told.
    const known =
      scheduleValue || (reported.data ?? (await reported.refetch({ throwOnError: true })).data) || 0;
    // Chosen 20 and known 60 give 60, which the next line refuses as no increase. A known 100
    // cannot be raised any further, so it passes.
    const value = Math.max(chosen, known);
    if (value <= known && known !== 100) return refuse('请增加任务进度值');
    const needsFile = isRequired(updateAttachRequired) || (known === 100 && isRequired(finishAttachRequired));
    if (needsFile && !files.length) return refuse('请上传附件');
    // The last report counts from the progress in the list: with 40 there and 100 sent, a service
    // that says 100 shows that it arrived.
    const isOwn = await send(value, isFinish ? (task.scheduleValue ?? 0) : known);
    forgetDraft();
    onConfirm?.();
    onUpdate?.();
    if (isOwn) showToast({ title: `${isFinish ? '完成任务' : '更新进度'}成功`, icon: 'success' });
    else showToast({ title: earlierTaken, icon: 'none' });
  };

  return (
    <View className="gap-3 p-4">
      <View className="flex-row justify-between">
        <Text>任务进度</Text>
        <Text className="font-medium text-azure">{progress}%</Text>
      </View>
      <Slider
        aria-label="任务进度"
        minimumValue={0}
        maximumValue={100}
        step={10}
        lowerLimit={base}
        value={progress}
        onValueChange={setChosen}
        color="#378BFF"
        trackColor="#EBF1FA"
      />
      <Text>任务说明</Text>
      <Textarea
        className="h-24"
        maxLength={400}
        placeholder="请填写任务进度说明(100字)"
        value={remark}
        onChangeText={setRemark}
      />
      <View className="flex-row items-center justify-between">
        <Text>
          {isMarked && <Text className="text-danger">*</Text>}
          任务附件
        </Text>
        <Pressable
          role="button"
          hitSlop={12}
          disabled={isBusy}
          onPress={() => run(() => adding.run(addFile))}
        >
          <Text className="text-azure">添加附件</Text>
        </Pressable>
      </View>
      {files.map((file) => (
        <View key={file.objectName} className="flex-row items-center gap-3">
          <Text className="flex-1 text-sm" numberOfLines={1}>
            {file.fileName}
          </Text>
          <Pressable
            role="button"
            hitSlop={12}
            onPress={() => setFiles((before) => before.filter((each) => each !== file))}
          >
            <Text className="text-sm text-danger">删除</Text>
          </Pressable>
        </View>
      ))}
      <SubmitButton
        className="mt-2 bg-azure"
        title="提交"
        isBusy={isBusy}
        onPress={() => run(() => withLoading('提交中', submit, { screen: shownScreen() }))}
      />
    </View>
  );
}
