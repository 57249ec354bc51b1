import { memo } from 'react';
import { Animated, View } from 'react-native';
import { useIsLocked } from '@/task/answering/hooks';
import { SubmitDoubt } from '@/task/answering/SubmitDoubt';
import { submitKey } from '@/task/taskApi/selfTasks';
import type { FoldingTop } from '@/task/worksheet/useFoldingTop';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { TaskReviewCollection } from '../review/TaskReviewCollection';
import { useSelfStore } from '../useSelfStore';
import { ContentTools } from './ContentTools';
import { isEditable } from './executionRules';

interface WorksheetContentProps {
  /** Nothing in it takes touches. */
  isLocked: boolean;
  isUnfinishedOnly: boolean;
  setUnfinishedOnly: (on: boolean) => void;
  setContinueIdentify: (on: boolean) => void;
  /** What folds away above it. */
  top: FoldingTop;
  isRailShown?: boolean;
  toggleRail: () => void;
}

/** The selected worksheet, whole or without what is filled in. */
export const WorksheetContent = memo(function WorksheetContent({
  isLocked,
  isUnfinishedOnly,
  setContinueIdentify,
  top,
  ...tools
}: WorksheetContentProps) {
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const worksheets = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets);
  const isOpen = useSelfStore(({ selfTaskDetail }) => isEditable(selfTaskDetail, index));
  const taskId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.id);
  const { worksheetId, worksheetType } = worksheets?.[index] ?? {};
  const submit = submitKey(taskId ?? '', worksheetId);
  const isLockedBySubmit = useIsLocked(submit);
  if (!worksheets || !worksheetType) return <View className="flex-1 bg-white" />;
  return (
    <View className="flex-1 bg-accent">
      <TaskReviewCollection
        key={worksheetId}
        worksheets={worksheets}
        worksheetIndex={index}
        worksheetType={worksheetType}
        enable={isOpen && !isLockedBySubmit}
        unFinishMode={isUnfinishedOnly}
        setContinueIdentify={setContinueIdentify}
        isLocked={isLocked}
        top={top}
      />
      <Animated.View className="absolute inset-x-0" style={[{ top: top.height }, top.moving]}>
        <ContentTools {...tools} isLocked={isLocked} isUnfinishedOnly={isUnfinishedOnly} />
        <SubmitDoubt submit={submit} />
      </Animated.View>
    </View>
  );
});
