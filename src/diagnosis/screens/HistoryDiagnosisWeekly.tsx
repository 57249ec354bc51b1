/*
 * Lists the diagnosed weeks page by page and hands the pressed one back to the report as route
 * parameters. The first week of the first page counts as the current one, which decides whether a
 * chosen week is marked as past.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Text } from '@/ui/components/text/Text';
import { type DiagnosisWeek, useInfiniteQueryDiagnosticWeeklyList } from '../diagnosisApi';
import { weekText } from '../weekText';

const params = { pageSize: 10 };

/**
 * Weeks are told apart by their beginning, so no two may share one.
 */
const idOf = ({ begin }: DiagnosisWeek) => begin;

/** The weeks that were diagnosed. */
export function HistoryDiagnosisWeekly() {
  const { isGrayUser } = useScreenParams<'HistoryDiagnosisWeekly'>();
  const navigation = useNavigation();
  // The flag is part of the key because the two services' weeks must be cached apart.
  const weeks = useInfiniteQueryDiagnosticWeeklyList({
    queryKey: ['diagnosticWeeklyList', params, !!isGrayUser],
    params,
    isGrayer: isGrayUser,
  });
  // Relies on the service sending the newest week first; undefined until the first page has
  // arrived.
  const latest = weeks.data?.pages[0]?.[0];
  const renderRow = useCallback(
    (week: DiagnosisWeek) => (
      <Pressable
        role="button"
        className="flex-row justify-between border-b border-rule bg-white px-4 py-4 active:opacity-60"
        onPress={() => {
          // Compares objects, not dates, so the list must pass on the very objects of the query.
          // Of two loaded weeks the first gets `isPrevious` false, the second true.
          const chosen = { start: week.begin, end: week.end, isPrevious: week !== latest, isGrayUser };
          // Back to the report from which the user came.
          navigation.navigate('DiagnoseWeekReport', chosen, { pop: true });
        }}
      >
        <Text>诊断周报</Text>
        <Text className="text-caption">{weekText(week.begin, week.end)}</Text>
      </Pressable>
    ),
    [navigation, latest, isGrayUser],
  );
  return (
    <View className="flex-1 bg-page">
      <PagedList
        query={weeks}
        keyOf={idOf}
        renderRow={renderRow}
        failure="历史周报加载失败"
        endText="没有更多数据了"
      />
    </View>
  );
}
