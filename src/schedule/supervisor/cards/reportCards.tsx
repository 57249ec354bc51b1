/*
 * Draws reports that wait for a review, in one card layout for both services. `ReportCard` does
 * the drawing and knows nothing of navigation; `ReviewCard` and `TaskNewCard` wrap it and supply
 * what the button does. Reports of the task service open a screen of the app, self-check reports
 * of the main service a web page.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { timeText } from '@/task/clock';
import type { ServiceId } from '@/task/types';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';

/**
 * Only the id is certain, and both kinds of review are opened by it; the card has to cope with the
 * absence of the rest.
 */
export interface ReportToReview {
  taskId: ServiceId;
  shopId?: ServiceId;
  shopName?: string;
  taskName?: string;
  submitUserName?: string;
  submitTime?: string;
  expiredTime?: string;
  /** Of its worksheets. */
  sheetListNames?: string[];
}

const clock = 'YYYY/MM/DD HH:mm';

interface ReportCardProps {
  report: ReportToReview;
  /** Stands at the right of the shop. */
  status?: string;
  /**
   * Called on each tap, so a guard against double taps is up to the wrapper that passes it.
   */
  onReview: () => void;
}

/**
 * A missing deadline is shown as a dash. The task name is tested with a ternary because an empty
 * string left over from `&&` would stand outside a `Text`, which React Native does not allow.
 */
const ReportCard = ({ report, status, onReview }: ReportCardProps) => (
  <View className="mx-3 mb-3 gap-1.5 rounded-xl bg-white p-3">
    <View className="flex-row items-start gap-3">
      <Text className="flex-1 font-semibold">
        {report.shopId} {report.shopName}
      </Text>
      {status && <Text className="text-sm text-warning">{status}</Text>}
    </View>
    {report.taskName ? <Text className="text-sm">{report.taskName}</Text> : null}
    <Text className="text-sm text-muted-foreground">
      {report.submitUserName} {timeText(report.submitTime, clock)} 提交
    </Text>
    <Text className="text-sm text-muted-foreground">
      执行截止时间：{timeText(report.expiredTime, clock) || '-'}
    </Text>
    <View className="flex-row items-end gap-3 pt-1">
      <View className="flex-1 flex-row flex-wrap gap-2">
        {report.sheetListNames?.map((name, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat.
          <View key={index} className="rounded bg-panel px-2 py-0.5">
            <Text className="text-xs text-muted-foreground">{name}</Text>
          </View>
        ))}
      </View>
      <Button size="sm" variant="outline" className="border-primary" onPress={onReview}>
        <Text className="text-primary">去点评</Text>
      </Button>
    </View>
  </View>
);

/** A report of the task service. */
export const ReviewCard = memo(function ReviewCard({
  hasNeedReview: hasReview,
  ...report
}: ReportToReview & { hasNeedReview?: boolean }) {
  // `hasNeedReview` is split off from the card's data under the name `hasReview`, since it is
  // meant for the detail screen and `ReportCard` does not draw it.
  const navigation = useNavigation();
  const { taskId } = report;
  return (
    <ReportCard
      report={report}
      onReview={() => {
        // A second tap finds the detail in front.
        if (!navigation.isFocused()) return;
        // `push` puts a further screen on the stack each time, even if a detail is already there,
        // which is why the focus is tested first.
        navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId, hasReview }));
      }}
    />
  );
});

export type SelfReport = ReportToReview & { reportStatus?: string };

/** A self-check's report of the main service. */
export const TaskNewCard = memo(function TaskNewCard({ task }: { task: SelfReport }) {
  // Only the state `SUBMITTED` gets a label beside the shop; with any other the place stays empty,
  // but the review button remains.
  const navigation = useNavigation();
  return (
    <ReportCard
      report={task}
      status={task.reportStatus === 'SUBMITTED' ? '待点评' : undefined}
      onReview={() => navigation.navigate('WebView', { url: `/self/review?taskId=${task.taskId}` })}
    />
  );
});
