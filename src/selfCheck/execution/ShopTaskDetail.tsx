import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useFreshLocation } from '@/shell/location/usePositioning';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import { submitKey } from '@/task/taskApi/selfTasks';
import { useFoldingTop } from '@/task/worksheet/useFoldingTop';
import { Loading } from '@/ui/components/loading/Loading';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';
import { BottomBar } from './BottomBar';
import { OverdueNotice } from './OverdueNotice';
import { SelfWorksheetRail } from './SelfWorksheetRail';
import { TaskInformation } from './TaskInformation';
import { useClosingTime } from './useClosingTime';
import { useOpenSelfTask } from './useOpenSelfTask';
import { useScanEvents } from './useScanEvents';
import { useSubmission } from './useSubmission';
import { WorksheetContent } from './WorksheetContent';

function TaskExecution({ id, workSheetId, isDisabled = false }: RootParams['TaskDetail']) {
  useFreshLocation();
  useClosingTime();
  const { isShown, isLoaded, failure, isLoading, reload } = useOpenSelfTask(id, workSheetId);
  const { isBusy, isPressed, actions } = useSubmission(id, isShown, workSheetId);
  useScanEvents(isShown);
  const top = useFoldingTop();
  const [isRailShown, setRailShown] = useState(true);
  const toggleRail = useCallback(() => setRailShown((isShown) => !isShown), []);
  const [isUnfinishedOnly, setUnfinishedOnly] = useState(false);
  const [continueIdentify, setContinueIdentify] = useState(false);
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const worksheetId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetId);
  const hasRail = useSelfStore(({ selfTaskDetail }) => (selfTaskDetail.worksheets?.length ?? 0) > 1);
  useEffect(() => {
    // Another task above has worksheets of its own.
    if (isLoaded && !hasRail) setRailShown(true);
  }, [isLoaded, hasRail]);
  // Here and not in a part of the screen: the parts drawn after it would stay where they are.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each worksheet has a list of its own, and so has each load.
  useLayoutEffect(top.unfold, [worksheetId, isLoaded]);

  if (!isLoaded && failure) {
    return <LoadFailure reason={failure} isLoading={isLoading} onReload={reload} />;
  }
  if (!isLoaded) {
    return <Loading className="flex-1 justify-center bg-white" />;
  }
  return (
    <View className="flex-1 bg-white">
      <View className="flex-1 flex-row overflow-hidden">
        {hasRail && isRailShown && <SelfWorksheetRail isSingle={!!workSheetId} top={top} />}
        <WorksheetContent
          isLocked={isDisabled}
          isUnfinishedOnly={isUnfinishedOnly}
          setUnfinishedOnly={setUnfinishedOnly}
          setContinueIdentify={setContinueIdentify}
          top={top}
          isRailShown={hasRail ? isRailShown : undefined}
          toggleRail={toggleRail}
        />
        <Animated.View
          className="absolute inset-x-0 top-0 border-b border-accent bg-white"
          style={top.moving}
          pointerEvents="none"
          onLayout={top.measure}
        >
          <TaskInformation />
          <OverdueNotice />
        </Animated.View>
      </View>
      <BottomBar continueIdentify={continueIdentify} isBusy={isBusy} actions={actions} />
      <SubmitCover submit={submitKey(id, worksheetId)} isPressed={isPressed} />
      <SubmitCover submit={submitKey(id)} />
    </View>
  );
}

/** The screen on which a shop carries out one self-check task. */
export function ShopTaskDetail() {
  const { id = '', ...params } = useScreenParams<'TaskDetail'>();
  // A link opened over this screen changes its parameters.
  return <TaskExecution key={`${id}$${params.workSheetId ?? ''}`} id={id} {...params} />;
}
