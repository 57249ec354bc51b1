/*
 * Lists the steps an issue has gone through. logOf turns the issue into lines, each of which shows
 * who did what and when, with the remark and pictures below, and FoldedList holds back the later
 * ones.
 */
import { View } from 'react-native';
import { FoldedList } from '@/components/FoldedList';
import { StepNote } from '@/task/issues/StepNote';
import { Text } from '@/ui/components/text/Text';
import { formatTime } from '../processes';
import { asFiles } from '../resourceFiles';
import type { DisinfectionIssue } from '../types';
import { type LogLine, logOf } from './issueLog';
import { operateActionEnum } from './issueTables';

/**
 * Copes with steps that lack details: without an action its text stays empty, without a badge no
 * box is drawn, and "-" is the fallback handed to formatTime for the time.
 */
const Line = ({ line }: { line: LogLine }) => {
  const { operatorName, operateAction, badge, createTime, remark } = line;
  return (
    <View className="gap-1.5">
      <View className="flex-row flex-wrap items-center gap-x-2">
        <Text className="text-sm">{operatorName}</Text>
        <Text className="text-sm">{operateAction && operateActionEnum[operateAction]}</Text>
        {badge && <Text className="rounded-sm bg-danger px-1 text-xs leading-5 text-white">{badge}</Text>}
        <Text className="ml-auto text-xs text-hint">{formatTime(createTime, 'YYYY-MM-DD HH:mm', '-')}</Text>
      </View>
      <StepNote text={remark} files={asFiles(line.issueImages)} />
    </View>
  );
};

/** What has happened to an issue; the later part at a press. */
export const IssueLog = ({ issue }: { issue: DisinfectionIssue }) => (
  <View className="gap-3">
    <FoldedList>
      {logOf(issue).map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
        <Line key={position} line={line} />
      ))}
    </FoldedList>
  </View>
);
