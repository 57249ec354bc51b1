/*
 * Shows the issues of one report in tabs by status, under a header with the shop and the kind of
 * disinfection. The route's parameters choose the report, one query loads its issues, and each tab
 * filters that same result in memory. RecordGate stands between the query and the page and hands
 * the loaded issues on. While the query loads again, as after an audit made on a card, a cover
 * lies over the header and the tabs.
 */
import { FlatList, type ListRenderItem, View } from 'react-native';
import { RecordGate } from '@/components/RecordGate';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { Text } from '@/ui/components/text/Text';
import { useQueryIssueListByReport } from '../disinfectionApi';
import { disinfectionTypeMap } from '../disinfectionDisplayTables';
import type { DisinfectionIssue, IssueStatus } from '../types';
import { TaskTodoRectCardItem } from './TaskTodoRectCardItem';

/**
 * The order matters: `slice(1)` below drops the audit tab of a daily disinfection by its place.
 * The entry without a status lets every issue through, and it alone shows one that is EXPIRED.
 */
const tabs: { title: string; status?: IssueStatus }[] = [
  { title: '待审核', status: 'WAIT_AUDIT' },
  { title: '待整改', status: 'WAIT_REFORM' },
  { title: '已整改', status: 'REFORMED' },
  { title: '全部' },
];

const keyOf = ({ id }: DisinfectionIssue) => String(id);
const renderIssue: ListRenderItem<DisinfectionIssue> = ({ item }) => <TaskTodoRectCardItem data={item} />;

/** What a report has found wanting, by how far the shop has put it right. */
export function ReportRectification() {
  const { taskId, shopId, shopName, disinfectionType } = useScreenParams<'ReportRectification'>();
  // A missing id stays undefined, where Number would make NaN of it; '11' becomes 11.
  const query = useQueryIssueListByReport(taskId && Number(taskId));
  // Nobody audits what a daily disinfection has found.
  const shown = disinfectionType === 'DAILY' ? tabs.slice(1) : tabs;
  return (
    <RecordGate query={query} failure="整改明细加载失败">
      {(issues) => (
        <View className="flex-1 bg-page">
          <View className="gap-2 bg-white px-4 py-3">
            <Text className="text-base font-medium">{`${shopId ?? ''}${shopName ?? ''}`}</Text>
            <Text className="rounded-md bg-panel px-3 py-2 text-sm text-body">
              {disinfectionType && disinfectionTypeMap[disinfectionType]}
            </Text>
            <Text className="font-medium">整改明细</Text>
          </View>
          <Tabs className="bg-white" tabs={shown.map(({ title }) => title)}>
            {shown.map(({ title, status }) => (
              <FlatList
                key={title}
                data={issues.filter((issue) => !status || issue.status === status)}
                keyExtractor={keyOf}
                renderItem={renderIssue}
                showsVerticalScrollIndicator={false}
                contentContainerClassName="grow pt-3"
                ListEmptyComponent={<Empty text="暂无数据" />}
              />
            ))}
          </Tabs>
          {query.isFetching && <Loading className="absolute inset-0 justify-center bg-page" />}
        </View>
      )}
    </RecordGate>
  );
}
