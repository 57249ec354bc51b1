import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useFreshLocation } from '@/shell/location/usePositioning';
import type { RootParams } from '@/shell/routes/params';
import { SubmitCover } from '@/task/answering/SubmitCover';
import { submitKey } from '@/task/taskApi/selfTasks';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { Loading } from '@/ui/components/loading/Loading';
import { Image, List } from '@/ui/icons/signs';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { shownTask, useSelfStore } from '../useSelfStore';
import { BottomBar } from './BottomBar';
import { OverdueNotice } from './OverdueNotice';
import { TaskInformation } from './TaskInformation';
import { useClosingTime } from './useClosingTime';
import { useOpenTask } from './useOpenTask';
import { useScanEvents } from './useScanEvents';
import { useSubmission } from './useSubmission';
import { WorksheetContent } from './WorksheetContent';
import { WorksheetRail } from './WorksheetRail';

const floating = 'absolute size-11 items-center justify-center rounded-full bg-white active:bg-accent';
const shadow = { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' };

/** Opens the photos of the task. */
function CameraTool() {
  const navigation = useNavigation();
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const isSelf = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetType === WorksheetType.Self,
  );
  if (!isSelf) return null;
  const open = () => {
    const { id, shopId } = shownTask();
    navigation.navigate('TaskGallery', { taskId: id, taskType: 'SELF', shopId, isUpload: true });
  };
  return (
    <Pressable
      role="button"
      aria-label="任务图库"
      className={`${floating} right-2 top-0.5`}
      style={shadow}
      onPress={open}
    >
      <Image width={22} height={22} />
    </Pressable>
  );
}

function TaskExecution({ id, workSheetId, isDisabled = false }: RootParams['TaskDetail']) {
  useFreshLocation();
  useClosingTime();
  const { isShown, isLoaded, failure, isLoading, reload } = useOpenTask(id, workSheetId);
  const { isBusy, isPressed, actions } = useSubmission(id, workSheetId);
  useScanEvents(isShown);
  const [isRailShown, setRailShown] = useState(true);
  const [continueIdentify, setContinueIdentify] = useState(false);
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const worksheetId = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetId);
  const hasRail = useSelfStore(({ selfTaskDetail }) => (selfTaskDetail.worksheets?.length ?? 0) > 1);
  useEffect(() => {
    if (!hasRail) setRailShown(true);
  }, [hasRail]);

  if (!isLoaded && failure) {
    return <LoadFailure reason={failure} isLoading={isLoading} onReload={reload} />;
  }
  if (!isLoaded) {
    return <Loading className="flex-1 justify-center bg-white" />;
  }
  return (
    <View className="flex-1 bg-white">
      <TaskInformation />
      <OverdueNotice />
      <View className="flex-1 flex-row border-t border-accent">
        {hasRail && isRailShown && <WorksheetRail isSingle={!!workSheetId} />}
        <WorksheetContent isLocked={isDisabled} setContinueIdentify={setContinueIdentify} />
        <CameraTool />
        {hasRail && (
          <Pressable
            role="button"
            aria-label={isRailShown ? '收起检查表' : '展开检查表'}
            className={`${floating} bottom-3 left-3`}
            style={shadow}
            onPress={() => setRailShown(!isRailShown)}
          >
            <List width={22} height={22} />
          </Pressable>
        )}
      </View>
      <BottomBar continueIdentify={continueIdentify} isBusy={isBusy} actions={actions} />
      <SubmitCover submit={submitKey(id, worksheetId)} isPressed={isPressed} />
      <SubmitCover submit={submitKey(id)} />
    </View>
  );
}

/** The screen on which a shop carries out one self-check task. */
export function ShopTaskDetail() {
  const { params } = useRoute<RouteProp<RootParams, 'TaskDetail'>>();
  // A link opened over this screen changes its parameters.
  return <TaskExecution key={`${params.id}$${params.workSheetId ?? ''}`} {...params} />;
}
