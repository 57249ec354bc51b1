/*
 * Draws one disinfection report as a card for a list. The upper part is one large button that
 * opens the report's detail: shop, score, the history of its steps with stamps laid over them,
 * counts and worksheet names. Below it, outside that button, a strip with its own button leads to
 * the audit of the issues. Everything is worked out from the report passed as `initial` on each
 * drawing; no state is held, so newly loaded data shows at once.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Image, Pressable, View } from 'react-native';
import positive from '@/assets/images/disinfection/positive.png';
import reformed from '@/assets/images/disinfection/reformed.png';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { disinfectionTypeMap } from '../disinfectionDisplayTables';
import type { OperateAction } from '../disinfectionEnums';
import { formatScore } from '../formatScore';
import { formatTime } from '../processes';
import type { DisinfectionReportItem } from '../types';

/** Other steps go without a name. */
const stepNames: Partial<Record<OperateAction, string>> = { SUBMIT_TASK: '提交', NEW_TASK: '新建' };

/**
 * Joins a row's parts with two non-breaking spaces after dropping the empty ones, so a step
 * without a name or operator leaves no stray gap: SUBMIT_TASK without an operator gives the time
 * and then "提交". A row without an id takes its position as key.
 */
const History = ({ report }: { report: DisinfectionReportItem }) => {
  const { processList, reportIssueCount, reportNoReformCount, reportPositive } = report;
  // The stamps are drawn inside this box, so a report without any steps shows neither of them,
  // even if it is positive.
  if (!processList?.length) return null;
  // Needs at least one issue and an open count of exactly 0. With 3 issues and 0 open the stamp
  // appears; with 3 and 1 it does not, nor with 0 and 0, where there was nothing to put right. An
  // absent open count does not pass as 0.
  const isReformed = !!reportIssueCount && reportNoReformCount === 0;
  return (
    <View
      className={cn(
        'min-h-12 justify-center rounded-lg bg-panel px-3 py-2',
        // The stamps lie there.
        (isReformed || reportPositive) && 'pr-20',
      )}
    >
      {processList.map(({ id, operatorName, createTime, operateAction }, position) => (
        <Text key={id ?? position} className="text-xs leading-6 text-body">
          {[
            operatorName,
            formatTime(createTime, 'MM-DD HH:mm', '-'),
            operateAction && stepNames[operateAction],
          ]
            .filter(Boolean)
            .join('\u00a0\u00a0')}
        </Text>
      ))}
      {isReformed && (
        <Image
          source={reformed}
          aria-label="已整改"
          className="absolute right-1 -top-3 size-20"
          resizeMode="contain"
        />
      )}
      {reportPositive && (
        <Image
          source={positive}
          aria-label="阳性"
          className={cn('absolute -top-2 right-0 size-14', isReformed && '-top-[18px] right-10')}
          resizeMode="contain"
        />
      )}
    </View>
  );
};

/**
 * Columns share the row's width equally, so it stays filled both with two of them and with the
 * third, which the caller adds when there are issues. An absent count reads "0个"; the default
 * stands in for undefined, not for null.
 */
const Count = ({ label, count = 0 }: { label: string; count?: number }) => (
  <View className="flex-1 items-center">
    <Text className="font-medium text-danger">{`${count}个`}</Text>
    <Text className="text-xs text-hint">{label}</Text>
  </View>
);

/** How a disinfection has gone. */
export const DisinfectionResBuilder = ({ initial: report }: { initial: DisinfectionReportItem }) => (
  <View className="gap-2">
    <View className="flex-row items-center justify-between">
      <Text className="text-sm text-hint">检查得分</Text>
      <Text className="text-2xl font-semibold">{formatScore(report.reportScore)}</Text>
    </View>
    <History report={report} />
    <View className="flex-row py-1">
      <Count label="检查项" count={report.reportCheckCount} />
      <Count label="问题项" count={report.reportIssueCount} />
      {!!report.reportIssueCount && <Count label="未整改项" count={report.reportNoReformCount} />}
    </View>
    <View className="h-px bg-rule" />
    <View className="flex-row flex-wrap gap-1.5">
      {report.worksheetList?.map(({ worksheetId, worksheetName }) => (
        <Text key={worksheetId} className="rounded border border-line px-1.5 text-xs leading-5 text-caption">
          {worksheetName}
        </Text>
      ))}
    </View>
  </View>
);

/** A finished report, with the way to its issues for who audits them. */
export const CompleteCard = ({ initial: report }: { initial: DisinfectionReportItem }) => {
  // Taken from the context and not from a prop, so the list has no callback to hand down that
  // could upset the comparison made by `memo`.
  const navigation = useNavigation();
  // The same `id` goes to the detail as `id` and to the audit as `taskId`. The audit strip needs
  // both the permission and a count above 0; the `!!` before that count matters, because a bare 0
  // among the children of a View would be rendered as text outside a Text, which React Native
  // refuses.
  const { id, disinfectionType, shopId, shopName, hasOperatePermission, waitAuditCount } = report;
  return (
    <View className="overflow-hidden rounded-xl bg-white">
      <Pressable
        role="button"
        className="gap-2 p-3 active:opacity-80"
        onPress={() => navigation.navigate('ReportDetail', { id })}
      >
        <Text className="self-start rounded-sm bg-primary px-1.5 text-xs leading-5 text-white">
          {disinfectionType && disinfectionTypeMap[disinfectionType]}
        </Text>
        <Text className="font-semibold">{`${shopId ?? ''} ${shopName ?? ''}`}</Text>
        <DisinfectionResBuilder initial={report} />
      </Pressable>
      {hasOperatePermission && !!waitAuditCount && (
        <View className="flex-row items-center justify-between bg-orange-wash px-3 py-1.5">
          <Text className="text-sm">{`${waitAuditCount}个问题待审核`}</Text>
          <Pressable
            role="button"
            className="min-h-9 justify-center rounded-md bg-foreground px-3 active:opacity-60"
            onPress={() =>
              navigation.navigate('ReportRectification', { taskId: id, shopId, shopName, disinfectionType })
            }
          >
            <Text className="text-sm text-white">去审核</Text>
          </Pressable>
        </View>
      )}
    </View>
  );
};

/**
 * Compares `initial` by identity: a row is skipped while it gets the same report object and drawn
 * again for a new one. Changing a report in place would therefore not show.
 */
export const DisinfectionTaskCard = memo(CompleteCard);
