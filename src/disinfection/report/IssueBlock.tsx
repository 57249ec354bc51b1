/*
 * Sums up the issues of a report in one line that leads to their rectification, and lists below it
 * the entries that wait for an audit. The list needs both the permission to operate and a waiting
 * count above 0; the line needs neither. The line and the button of an entry lead to the same
 * screen, with the same params.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { operateInfoMap } from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import type { DisinfectionProcess, DisinfectionReportDetail, DisinfectionTask } from '../types';

/**
 * An action that is missing or has no text in the table leaves the line at time and name. A
 * feedback by 王芳 reads "01-02 03:04 王芳提交了整改反馈".
 */
const lineOf = ({ createTime, operatorName = '', operateAction }: DisinfectionProcess) =>
  `${formatTime(createTime, 'MM-DD HH:mm')} ${operatorName}${(operateAction && operateInfoMap[operateAction]) ?? ''}`;

interface IssueBlockProps {
  task: DisinfectionTask;
  report: DisinfectionReportDetail;
  isStructural: boolean;
}

/** How many issues a report has raised, and what the shop has done about them. */
export function IssueBlock({ task, report, isStructural }: IssueBlockProps) {
  const navigation = useNavigation();
  const { reportIssueCount = 0, reportNoReformCount = 0, hasOperatePermission, waitAuditCount = 0 } = report;
  // One count above 0 is enough to show the block, whichever of the two the title tells: 3 issues
  // with none left to reform still give "共0个未整改项" on a task that is not structural.
  if (reportIssueCount <= 0 && reportNoReformCount <= 0) return null;

  const { id: taskId, shopId, shopName, disinfectionType } = task;
  const follow = () =>
    navigation.navigate('ReportRectification', { taskId, shopId, shopName, disinfectionType });
  // The chain may end in false or undefined, which the empty list replaces so that it can be
  // mapped.
  const processes = (hasOperatePermission && waitAuditCount > 0 && report.issueProcesses) || [];
  return (
    <View className="rounded-xl bg-white px-3">
      <Pressable
        role="button"
        className="min-h-12 flex-row items-center justify-between active:opacity-60"
        onPress={follow}
      >
        <Text className="text-base font-bold text-foreground">
          {isStructural ? `共${reportIssueCount}个不合格项` : `共${reportNoReformCount}个未整改项`}
        </Text>
        <Icon name="chevron-small-right" />
      </Pressable>
      {processes.map((process, position) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and hold no state.
          key={position}
          className="flex-row items-center gap-3 border-t border-rule py-2"
        >
          <Text className="flex-1 text-sm text-body">{lineOf(process)}</Text>
          <Button size="sm" variant="outline" className="border-primary bg-white" onPress={follow}>
            <Text className="text-sm text-primary">去审核</Text>
          </Button>
        </View>
      ))}
    </View>
  );
}
