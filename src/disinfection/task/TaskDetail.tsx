/*
 * Shows one disinfection task with its worksheets and offers what the user may do with it.
 * useOpenDisinfection supplies the task, the sheets and the loading state; until the task and its
 * data are there, a loading, failure or empty view takes the whole tab. After that ExamineDetail
 * shows the worksheets with Head on top, Foot picks the next step by role, and the sheets for a
 * new arrival time and for suspension stand beside them. A later fetch covers this content without
 * unmounting it.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { Pressable, RefreshControl, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { Permission } from '@/shell/roles/Permission';
import { useDisinfectionPermission } from '@/shell/roles/permissionHooks';
import { TaskPermissionEnum } from '@/shell/routes/permissions/disinfectionPermission';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { usePull } from '@/ui/hooks/usePull';
import { Image as Picture } from '@/ui/icons/signs';
import { DisinfectionCard } from '../card/DisinfectionCard';
import { TaskDetailTabs } from '../disinfectionEnums';
import { ExamineDetail } from '../examination/ExamineDetail';
import type { DisinfectionTask } from '../types';
import { useOpenDisinfection } from '../useOpenDisinfection';
import { OperationButton } from './OperationButton';
import { ReviseTime } from './ReviseTime';
import { SignInInfo } from './SignInInfo';
import { SuspendTaskPopup } from './SuspendTaskPopup';
import { CompanyInfo, TaskFacts } from './TaskFacts';

const GalleryButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label="任务照片"
    className="absolute right-3 top-3 size-14 items-center justify-center rounded-full bg-white active:opacity-80"
    style={{ boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' }}
    onPress={onPress}
  >
    <Picture width={20} height={20} color="#378BFF" />
    <Text className="text-[10px] leading-4">任务照片</Text>
  </Pressable>
);

/**
 * A daily task leaves the card's own information in place and has no separate company card; the
 * other types put TaskFacts into the card and CompanyInfo below it. Sign-ins are left out while
 * the task is NEW.
 */
const Head = ({ task, canOperate }: { task: DisinfectionTask; canOperate: boolean }) => {
  const isDaily = task.disinfectionType === 'DAILY';
  return (
    <View className="gap-3 p-3">
      <DisinfectionCard
        dataSource={task}
        showExtraBottom={false}
        isCornerTaken={canOperate}
        renderDisinfectionInfo={isDaily ? undefined : <TaskFacts task={task} />}
      />
      {!isDaily && <CompanyInfo task={task} />}
      {task.taskStatus !== 'NEW' && <SignInInfo task={task} />}
    </View>
  );
};

/** What the user can do next, by their role. */
function Foot({ id, task }: { id: ServiceId; task: DisinfectionTask }) {
  const navigation = useNavigation();
  // Company staff are served by OperationButton for every status. Other users get a button for a
  // NEW task only, and only if they hold the assigning permission; both roles assign on the same
  // screen.
  const isCompany = useDisinfectionPermission();
  if (isCompany) {
    return <OperationButton data={task} id={id} disinfectionUserSign={task.disinfectionUserSign} />;
  }
  if (task.taskStatus !== 'NEW') return null;
  return (
    <Permission permission={TaskPermissionEnum.分配}>
      <ScreenFooter>
        <SubmitButton
          className="flex-1"
          title="分配"
          onPress={() => navigation.navigate('OnSiteAllotDisinfectionFirm', { id })}
        />
      </ScreenFooter>
    </Permission>
  );
}

/** The tab of a task with its facts and worksheets. */
export function TaskDetail({ activeTabKey }: { activeTabKey: TaskDetailTabs }) {
  const navigation = useNavigation();
  const { id } = useScreenParams<'DisinfectionTaskDetail'>();
  // Passed on to the query and to ExamineDetail, so both know whether this tab is the one in
  // front.
  const isActive = activeTabKey === TaskDetailTabs.任务详情;
  const { task, sheets, data, isFetching, isError, refetch } = useOpenDisinfection(id, isActive);
  // Each sheet receives its handle as a prop and closes itself through it after a successful
  // request.
  const arrivalTime = useRef<PopupHandle>(null);
  const suspension = useRef<PopupHandle>(null);
  const pull = usePull(refetch);

  // What was loaded before the report was submitted must not be scored while the finished task is on its way.
  if (id === undefined || !task || data === undefined) {
    // Fetching is asked first, so a reload after a failure shows the loading view and not the old
    // error. The empty text is left for the case in which nothing is loading and nothing failed.
    if (isFetching) return <Loading className="flex-1 justify-center" />;
    if (isError) return <LoadFailure reason="任务加载失败" onReload={refetch} />;
    return <Empty text="暂无数据" />;
  }
  const { taskStatus, disinfectionType, shopId } = task;
  // One value decides whether the worksheets can be operated, whether the gallery button shows and
  // whether the card treats its corner as taken, since the button lies over that corner. Keep the
  // three on the same condition, or the button may cover the card's content.
  const canOperate = taskStatus === 'RUNNING' && !!task.hasOperatePermission;
  // Created here because the pull runs this component's refetch, but placed by ExamineDetail.
  const refreshControl = <RefreshControl {...pull} />;
  return (
    <View className="flex-1">
      <View className="flex-1 overflow-hidden">
        <ExamineDetail
          sheetList={sheets}
          initExamineActive={sheets[0]?.id}
          hasOperatePermission={canOperate}
          shopId={shopId}
          isDaily={disinfectionType === 'DAILY'}
          isExigency={disinfectionType === 'EXIGENCY'}
          head={<Head task={task} canOperate={canOperate} />}
          refreshControl={refreshControl}
          isActive={isActive}
        />
        {canOperate && (
          <GalleryButton
            onPress={() => navigation.navigate('Gallery', { isUpload: true, taskId: id, shopId })}
          />
        )}
      </View>
      <Foot id={id} task={task} />
      <ReviseTime
        taskId={id}
        data={task}
        arrivalTimeRef={arrivalTime}
        isRestartTask={taskStatus === 'SUSPEND'}
      />
      {taskStatus === 'WAIT' && <SuspendTaskPopup id={id} popupRef={suspension} />}
      {/* Over the task, which stays as far scrolled and as folded as it was. */}
      {isFetching && <Loading className="absolute inset-0 justify-center bg-page" />}
    </View>
  );
}
