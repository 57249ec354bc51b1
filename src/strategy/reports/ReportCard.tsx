import { invert } from 'es-toolkit';
import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { LevelTag } from '@/diagnosis/LevelTag';
import { timeText } from '@/task/clock';
import { ScoreText } from '@/task/ScoreText';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import {
  type BaseTaskStatus,
  type OperateAction,
  OperateActionEnum,
  type ReportIssueStatus,
  type ReportStatus,
  ReportStatusEnum,
  type ReviewStatus,
  ReviewStatusEnum,
  statusColors,
} from './reportTables';

/** A report as the lists of reports give it. */
export interface ReportListItem {
  /** Its own; not every list gives it. */
  id?: ServiceId;
  /** The task that the report is about. */
  baseTaskId: ServiceId;
  taskName?: string;
  shopId?: ServiceId;
  shopName?: string;
  reportStatus?: ReportStatus;
  reviewStatus?: ReviewStatus;
  baseTaskStatus?: BaseTaskStatus;
  issueStatus?: ReportIssueStatus;
  score?: number | string;
  diagnosticWeightScore?: number | string;
  alarmLevel?: string;
  process?: { operatorName?: string; createTime?: string; operateAction?: OperateAction }[];
  worksheetItemCount?: number;
  unqualifiedCount?: number;
  waitAuditCount?: number;
  worksheetNameList?: string[];
}

interface ReportCardProps extends ReportListItem {
  /** "patrol" shows the score of the patrol. */
  reportType: 'patrol' | 'self';
  /** Shows the state of the report. */
  showRightStatus?: boolean;
  className?: string;
}

const reportStatusCN = invert(ReportStatusEnum);
const reviewStatusCN = invert(ReviewStatusEnum);
const operateActionCN = invert(OperateActionEnum);

const Status = ({ text, color, className }: { text: string; color?: string; className?: string }) => (
  <Text className={cn('text-sm', className)} style={color ? { color } : undefined}>
    {text}
  </Text>
);

function Head({ alarmLevel, reviewStatus, reportStatus, baseTaskStatus, showRightStatus }: ReportCardProps) {
  const isOverdue = baseTaskStatus === 'EXPIRED';
  return (
    <View className="flex-row items-center justify-between">
      <LevelTag isGrayUser level={alarmLevel} />
      {reviewStatus && !alarmLevel && (
        <Status text={reviewStatusCN[reviewStatus]} color={statusColors[reviewStatus]} />
      )}
      {showRightStatus && isOverdue && <Status text="已逾期" color="#dc1e37" className="ml-auto" />}
      {showRightStatus && !isOverdue && reportStatus && (
        <Status text={reportStatusCN[reportStatus]} color={statusColors[reportStatus]} className="ml-auto" />
      )}
    </View>
  );
}

/** Says that every problem was put right. */
const ReformedStamp = () => (
  <View className="items-center justify-center">
    <Svg width={52} height={52} viewBox="0 0 52 52" fill="none" stroke="#3DB86D">
      <Circle cx={26} cy={26} r={25} strokeWidth={2} />
      <Circle cx={26} cy={26} r={21.5} strokeDasharray="2 2.5" />
    </Svg>
    <Text
      className="absolute text-xs font-semibold text-success"
      style={{ transform: [{ rotate: '-20deg' }] }}
    >
      已整改
    </Text>
  </View>
);

const History = ({ process, issueStatus }: ReportListItem) => {
  const isReformed = issueStatus === 'REFORMED';
  if (!process?.length && !isReformed) return null;
  return (
    <View className="flex-row rounded-lg bg-panel p-2">
      <View className="w-4/5 gap-1.5">
        {process?.map(({ operatorName, createTime, operateAction }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
          <View key={position} className="flex-row items-center gap-2">
            <View className="size-5 items-center justify-center rounded-full bg-primary">
              <Text className="text-xs text-white">{[...(operatorName ?? '')][0]}</Text>
            </View>
            <Text className="flex-1 text-xs text-muted-foreground">
              {operatorName} {timeText(createTime, 'MM-DD HH:mm')}{' '}
              {operateAction && operateActionCN[operateAction]}
            </Text>
          </View>
        ))}
      </View>
      <View className="w-1/5 items-center justify-center">{isReformed && <ReformedStamp />}</View>
    </View>
  );
};

const Counts = (report: ReportListItem) => {
  const counts: [label: string, count?: number][] = [
    ['检查项', report.worksheetItemCount],
    ['问题项', report.unqualifiedCount],
    ['未整改问题', report.waitAuditCount],
  ];
  return (
    <View className="flex-row border-b border-track pb-2">
      {counts.map(
        ([label, count]) =>
          typeof count === 'number' && (
            <View key={label} className="flex-1 items-center">
              <Text className="text-primary">{count}个</Text>
              <Text className="text-xs text-muted-foreground">{label}</Text>
            </View>
          ),
      )}
    </View>
  );
};

/** A report in a list; the list makes it pressable. */
export const ReportCard = memo(function ReportCard({ showRightStatus = true, ...props }: ReportCardProps) {
  const { worksheetNameList } = props;
  const score = Number(props.score) || 0;
  const diagnosticScore = Number(props.diagnosticWeightScore) || 0;
  return (
    <View className={cn('gap-2 rounded-xl bg-white p-3', props.className)}>
      <Head {...props} showRightStatus={showRightStatus} />
      {diagnosticScore !== 0 && (
        <View className="flex-row items-center justify-between">
          <Text className="text-sm text-muted-foreground">检查得分</Text>
          <ScoreText score={diagnosticScore} />
        </View>
      )}
      <Text className="font-semibold">
        {props.shopId} {props.shopName}
      </Text>
      <Text className="text-sm text-muted-foreground">{props.taskName}</Text>
      {props.reportType === 'patrol' && (
        <View className="flex-row items-center justify-between">
          <Text className="text-sm text-muted-foreground">检查得分</Text>
          <Text className="text-2xl font-semibold">{Number.isInteger(score) ? score : score.toFixed(2)}</Text>
        </View>
      )}
      <History {...props} />
      <Counts {...props} />
      {!!worksheetNameList?.length && (
        <View className="flex-row flex-wrap gap-1.5">
          {worksheetNameList.map((name, position) => (
            <Text
              // biome-ignore lint/suspicious/noArrayIndexKey: two worksheets may have the same name.
              key={position}
              className="rounded border border-line px-1.5 text-xs leading-5 text-muted-foreground"
            >
              {name}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
});
