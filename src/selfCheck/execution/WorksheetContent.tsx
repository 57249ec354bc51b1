import { memo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useIsLocked, useIsSubmitting } from '@/task/answering/hooks';
import { submitKey } from '@/task/taskApi/selfTasks';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { TaskReviewCollection } from '../review/TaskReviewCollection';
import { useSelfStore } from '../useSelfStore';
import { isEditable } from './executionRules';

interface WorksheetContentProps {
  /** Nothing in it takes touches. */
  isLocked: boolean;
  setContinueIdentify: (on: boolean) => void;
}

/** The selected worksheet, whole or without what is filled in. */
export const WorksheetContent = memo(function WorksheetContent({
  isLocked,
  setContinueIdentify,
}: WorksheetContentProps) {
  const [unFinishMode, setUnFinishMode] = useState(false);
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const worksheets = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets);
  const isOpen = useSelfStore(({ selfTaskDetail }) => isEditable(selfTaskDetail, index));
  const taskId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.id);
  const submit = submitKey(taskId ?? '', worksheets?.[index]?.worksheetId);
  const isLockedBySubmit = useIsLocked(submit);
  const isInDoubt = useIsSubmitting(submit) !== isLockedBySubmit;
  const worksheetType = worksheets?.[index]?.worksheetType;
  if (!worksheets || !worksheetType) return <View className="flex-1 bg-white" />;
  return (
    <View className="flex-1 bg-white">
      <Pressable
        role="checkbox"
        aria-checked={unFinishMode}
        disabled={isLocked}
        className="h-12 flex-row items-center gap-2 border-b border-line px-3"
        onPress={() => setUnFinishMode(!unFinishMode)}
      >
        <View
          className={cn(
            'size-4 rounded-full border',
            unFinishMode ? 'border-azure bg-azure' : 'border-disabled',
          )}
        />
        <Text className="text-sm text-body">只查看未填项</Text>
      </Pressable>
      {isInDoubt && (
        <Text className="bg-orange-wash px-3 py-2 text-xs text-orange">
          没有收到提交的结果，请再按一次提交
        </Text>
      )}
      <TaskReviewCollection
        key={index}
        worksheets={worksheets}
        worksheetIndex={index}
        worksheetType={worksheetType}
        enable={isOpen && !isLockedBySubmit}
        unFinishMode={unFinishMode}
        setContinueIdentify={setContinueIdentify}
        isLocked={isLocked}
      />
    </View>
  );
});
