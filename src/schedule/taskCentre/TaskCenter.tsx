import { useEffect, useState } from 'react';
import { giveUp, stepError } from '@/http/stepError';
import { permissions } from '@/platform/permissions';
import { explainPermission } from '@/shell/hooks/useAndroidPermission';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { TaskDisinfectList } from './disinfection/TaskDisinfectList';
import { TaskSelfCheckList } from './TaskSelfCheckList';
import { TaskNormalList, TaskRectifyList } from './TaskWebLists';
import { useTabCounts } from './useTabCounts';

/** The tasks' photos need it, and the user is better asked before being in the middle of one. */
const askForCamera = () => {
  explainPermission({
    type: 'CAMERA',
    title: '相机',
    describe: '想访问您的相机，方便您拍摄上传照片或视频。',
  });
  permissions
    .request({ android: 'android.permission.CAMERA' })
    .catch((cause) => giveUp(stepError('获取相机权限失败：', cause)));
};

const title = '任务中心';

/** The shop's tasks by kind. */
export function TaskCenter() {
  const { activeTab = 'self' } = useScreenParams<'ShopTaskCenter'>();
  const [active, setActive] = useState<string>(activeTab);
  const counts = useTabCounts();
  useEffect(askForCamera, []);

  return (
    <LibraryTabs
      activeKey={active}
      onChange={setActive}
      textClassName="text-xs text-muted-foreground"
      textActiveClassName="text-xs"
      tabClassName="flex-1 px-0"
      divider
    >
      <LibraryTabs.TabPane key="self" lazyRender tab={`自检(${counts.self})`}>
        <TaskSelfCheckList isShown={active === 'self'} />
      </LibraryTabs.TabPane>
      <LibraryTabs.TabPane key="general" lazyRender tab={`常规(${counts.general})`}>
        <TaskNormalList isShown={active === 'general'} screenTitle={title} />
      </LibraryTabs.TabPane>
      <LibraryTabs.TabPane key="disinfection" lazyRender tab="紧急消杀">
        <TaskDisinfectList isShown={active === 'disinfection'} />
      </LibraryTabs.TabPane>
      <LibraryTabs.TabPane key="rectify" lazyRender tab={`整改(${counts.rectify})`}>
        <TaskRectifyList isShown={active === 'rectify'} screenTitle={title} />
      </LibraryTabs.TabPane>
    </LibraryTabs>
  );
}
