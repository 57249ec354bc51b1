/*
 * Joins the shared task and the selected position into the props of TaskReviewCollection, which
 * receives the head, tools and rail as slots. The fold and filter flags belong to the parent and
 * are changed through its setters. Editing needs both an editable task and no lock under the
 * worksheet's submit key; isLocked is a separate switch passed down beside it.
 */
import { memo, useEffect } from 'react';
import { View } from 'react-native';
import { useIsLocked } from '@/task/answering/hooks';
import { SubmitDoubt } from '@/task/answering/SubmitDoubt';
import { submitKey } from '@/task/taskApi/selfTasks';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { TaskReviewCollection } from '../review/TaskReviewCollection';
import { useSelfStore } from '../useSelfStore';
import { ContentTools } from './ContentTools';
import { isEditable } from './executionRules';
import { OverdueNotice } from './OverdueNotice';
import { SelfWorksheetRail } from './SelfWorksheetRail';
import { TaskInformation } from './TaskInformation';

interface WorksheetContentProps {
  /** Only the selected worksheet is named in the rail. */
  isSingle: boolean;
  /** Nothing in the worksheet takes touches. */
  isLocked: boolean;
  isUnfinishedOnly: boolean;
  setUnfinishedOnly: (on: boolean) => void;
  isRailFolded: boolean;
  setRailFolded: (on: boolean) => void;
  setContinueIdentify: (on: boolean) => void;
}

/**
 * Built once outside the component, so its identity never changes between renders and React can
 * skip it; TaskInformation reads the store for itself.
 */
const head = (
  <View className="border-b border-accent bg-white">
    <TaskInformation />
    <OverdueNotice />
  </View>
);

/** The selected worksheet, whole or without what is filled in, beneath what the task is and beside the others. */
export const WorksheetContent = memo(function WorksheetContent({
  isSingle,
  isLocked,
  isUnfinishedOnly,
  setUnfinishedOnly,
  isRailFolded,
  setRailFolded,
  setContinueIdentify,
}: WorksheetContentProps) {
  const index = useRecognizeResult((state) => state.worksheetIndex);
  // The fallback stays outside the selector, which would otherwise return a new array on each call
  // and look like a changed store value.
  const worksheets = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets) ?? [];
  const isOpen = useSelfStore(({ selfTaskDetail }) => isEditable(selfTaskDetail, index));
  const taskId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.id);
  // With no worksheet at the index, both fields are undefined, and the missing type then leaves
  // out the tools and SubmitDoubt.
  const { worksheetId, worksheetType } = worksheets[index] ?? {};
  const submit = submitKey(taskId ?? '', worksheetId);
  const isLockedBySubmit = useIsLocked(submit);
  // One worksheet needs no rail; two or more do.
  const hasRail = worksheets.length > 1;
  // The folded flag outlives the rail because the parent holds it. Clearing it here means a rail
  // that returns later starts unfolded.
  useEffect(() => {
    if (!hasRail) setRailFolded(false);
  }, [hasRail, setRailFolded]);
  return (
    <TaskReviewCollection
      worksheets={worksheets}
      worksheetIndex={index}
      worksheetType={worksheetType}
      enable={isOpen && !isLockedBySubmit}
      unFinishMode={isUnfinishedOnly}
      setContinueIdentify={setContinueIdentify}
      isLocked={isLocked}
      head={head}
      bar={
        worksheetType && (
          <>
            <ContentTools
              isLocked={isLocked}
              isUnfinishedOnly={isUnfinishedOnly}
              setUnfinishedOnly={setUnfinishedOnly}
            />
            <SubmitDoubt submit={submit} />
          </>
        )
      }
      rail={hasRail ? (hidden) => <SelfWorksheetRail isSingle={isSingle} spaceBelow={hidden} /> : undefined}
      isRailFolded={isRailFolded}
      toggleRail={() => setRailFolded(!isRailFolded)}
    />
  );
});
