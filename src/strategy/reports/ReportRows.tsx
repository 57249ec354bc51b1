/*
 * Draws a paged query of reports as pressable cards. The query and the empty view go straight to
 * PagedList, which calls renderReport for its rows, and a press hands the whole report back to the
 * caller.
 */
import { type ComponentProps, useCallback } from 'react';
import { Pressable } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { ReportCard, type ReportListItem } from './ReportCard';

interface ReportRowsProps extends Pick<ComponentProps<typeof PagedList<ReportListItem>>, 'query' | 'empty'> {
  reportType: 'patrol' | 'self';
  onPress: (report: ReportListItem) => void;
}

/** A task may have several reports. */
const keyOf = ({ id, baseTaskId }: ReportListItem) => id ?? baseTaskId;

/** Reports, each a card to be pressed. */
export function ReportRows({ query, empty, reportType, onPress }: ReportRowsProps) {
  // ReportList passes a new `onPress` on each of its renders. renderReport depends on `press`
  // instead, so that it need not be rebuilt for that reason.
  const press = usePersistFn(onPress);
  const renderReport = useCallback(
    (report: ReportListItem) => (
      <Pressable role="button" className="mx-3 mb-3 active:opacity-80" onPress={() => press(report)}>
        <ReportCard {...report} reportType={reportType} showRightStatus={reportType === 'patrol'} />
      </Pressable>
    ),
    [press, reportType],
  );
  return (
    <PagedList query={query} keyOf={keyOf} renderRow={renderReport} failure="报告加载失败" empty={empty} />
  );
}
