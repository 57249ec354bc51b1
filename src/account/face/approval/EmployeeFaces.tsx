import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { type FaceApproveStatus, type FaceApproveTask, useApproveTaskList } from '../faceApi';

const tabs: { key: string; label: string; status: FaceApproveStatus[] }[] = [
  { key: 'APPROVING', label: '待处理', status: ['APPROVING'] },
  { key: 'COMPLETED', label: '已处理', status: ['COMPLETED', 'REJECT'] },
];

const FaceItem = memo(function FaceItem({ task }: { task: FaceApproveTask }) {
  const navigation = useNavigation();
  return (
    <Pressable
      role="button"
      className="flex-row items-center gap-3 border-b border-rule bg-white px-4 py-3 active:opacity-60"
      onPress={() => navigation.navigate('FaceApprovalDetail', { taskId: task.id })}
    >
      <CachedImage source={task.applyUserNewSnapUrl} className="size-14 rounded-lg bg-page" />
      <View className="flex-1 gap-1">
        <Text className="text-sm text-body">{task.applyUserName}</Text>
        <Text className="text-lg">{task.applyUserPhone}</Text>
      </View>
      <Text className="text-sm text-primary">{task.status === 'APPROVING' ? '去审核' : '去查看'}</Text>
      <AppIcon name="chevron-small-right" className="size-5 fill-placeholder" />
    </Pressable>
  );
});

const keyOf = ({ id }: FaceApproveTask) => id;
const drawRow = (task: FaceApproveTask) => <FaceItem task={task} />;
const noTask = <LibraryEmpty text="暂无记录" />;

function FaceTasks({ status, isShown }: { status: FaceApproveStatus[]; isShown: boolean }) {
  const query = useApproveTaskList({ status });
  useRefetchOnFocus(query, isShown);
  return (
    <PagedList query={query} keyOf={keyOf} renderRow={drawRow} failure="审批列表加载失败" empty={noTask} />
  );
}

/** The changed faces on which the user decides, and those decided. */
export function EmployeeFaces() {
  const [active, setActive] = useState('APPROVING');
  return (
    <View className="flex-1 bg-page">
      <LibraryTabs activeKey={active} onChange={setActive} divider>
        {tabs.map(({ key, label, status }) => (
          <LibraryTabs.TabPane key={key} lazyRender tab={label}>
            <FaceTasks status={status} isShown={key === active} />
          </LibraryTabs.TabPane>
        ))}
      </LibraryTabs>
    </View>
  );
}
