/*
 * Opens one task by id and holds back the worksheet, bottom bar and submit covers until
 * useOpenSelfTask reports it loaded. The id and optional workSheetId from the route go to the
 * loading and submission hooks, while the chosen position and the worksheets come from two shared
 * stores. Fold, filter and continue flags live here because sibling components or remounted
 * children depend on them.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useFreshLocation } from '@/shell/location/usePositioning';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import { submitKey } from '@/task/taskApi/selfTasks';
import { Loading } from '@/ui/components/loading/Loading';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';
import { BottomBar } from './BottomBar';
import { useClosingTime } from './useClosingTime';
import { useOpenSelfTask } from './useOpenSelfTask';
import { useScanEvents } from './useScanEvents';
import { useSubmission } from './useSubmission';
import { WorksheetContent } from './WorksheetContent';

function TaskExecution({ id, workSheetId, isDisabled = false }: RootParams['TaskDetail']) {
  useFreshLocation();
  useClosingTime();
  const { isShown, isLoaded, failure, isLoading, reload } = useOpenSelfTask(id, workSheetId);
  // Submission waits on the same isShown flag as the scan events below, so both follow the state
  // of the opened task.
  const { isBusy, isPressed, actions } = useSubmission(id, isShown, workSheetId);
  useScanEvents(isShown);
  const [isRailFolded, setRailFolded] = useState(false);
  const [isUnfinishedOnly, setUnfinishedOnly] = useState(false);
  const [continueIdentify, setContinueIdentify] = useState(false);
  const index = useRecognizeResult((state) => state.worksheetIndex);
  // Optional chaining gives undefined while the worksheets are absent or the index lies past their
  // end.
  const worksheetId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetId);

  // Loaded wins over failure: a failure reported after the task has loaded leaves the worksheet on
  // screen. A failure before that also stays up during a reload, with isLoading passed on.
  if (!isLoaded && failure) {
    return <LoadFailure reason={failure} isLoading={isLoading} onReload={reload} />;
  }
  if (!isLoaded) {
    return <Loading className="flex-1 justify-center bg-white" />;
  }
  return (
    <View className="flex-1 bg-accent">
      <WorksheetContent
        isSingle={!!workSheetId}
        isLocked={isDisabled}
        isUnfinishedOnly={isUnfinishedOnly}
        setUnfinishedOnly={setUnfinishedOnly}
        isRailFolded={isRailFolded}
        setRailFolded={setRailFolded}
        setContinueIdentify={setContinueIdentify}
      />
      <BottomBar continueIdentify={continueIdentify} isBusy={isBusy} actions={actions} />
      <SubmitCover submit={submitKey(id, worksheetId)} isPressed={isPressed} />
      <SubmitCover submit={submitKey(id)} />
    </View>
  );
}

/** The screen on which a shop carries out one self-check task. */
export function ShopTaskDetail() {
  // The key joins both parameters, so id 7 with worksheet 3 gives "7$3" and id 7 alone gives "7$".
  // Any change remounts TaskExecution and resets its three useState flags.
  const { id = '', ...params } = useScreenParams<'TaskDetail'>();
  // A link opened over this screen changes its parameters.
  return <TaskExecution key={`${id}$${params.workSheetId ?? ''}`} id={id} {...params} />;
}
