import dayjs from 'dayjs';
import { type ReactNode, type Ref, useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useIsLocked, useUnsavedIds } from '@/task/answering/hooks';
import { SubmitDoubt } from '@/task/answering/SubmitDoubt';
import type { ServiceId } from '@/task/types';
import { useFolded } from '@/task/useFolded';
import { useStayingRows } from '@/task/useStayingRows';
import { RailedList, type RailedListHandle } from '@/task/worksheet/RailedList';
import { SectionHeader } from '@/task/worksheet/SectionHeader';
import { Empty } from '@/ui/components/empty/Empty';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { History } from '@/ui/icons/signs';
import { itemAnswers, reviewAnswers } from '../task/answers';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
import { reviewTaskPoint } from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { activeWorksheet, useStrategyWorksheetsStore, withOpen } from '../task/useStrategyWorksheetsStore';
import { buildDetailRows, categoryTabs, type DetailRow, everyCategory, searchRows } from './detailRows';
import { ItemRow } from './ItemRow';
import { type ItemFilter, isClosed, type OperateStatus } from './modes';
import { StrategyWorksheetRail } from './StrategyWorksheetRail';
import type { OwnState } from './useOpenWorksheets';

interface TaskListProps {
  ref?: Ref<RailedListHandle>;
  /** The screen's own worksheets. */
  own: OwnState;
  info?: StrategyTaskInfo | null;
  mode?: OperateStatus;
  /** Whether the items take no more reviews. */
  isReviewClosed: boolean;
  isForShop: boolean;
  filter: ItemFilter;
  /** Lists the items of all worksheets that contain it, while it is given. */
  search?: string;
  /** Stand above and below the items and scroll with them. */
  head: ReactNode;
  foot: ReactNode;
}

/** The worksheets of a task in one list with what stands above them. Only rows near the screen are drawn. */
export function TaskList({
  ref,
  own,
  info,
  mode,
  isReviewClosed,
  isForShop,
  filter,
  search,
  head,
  foot,
}: TaskListProps) {
  const { updateCount } = own;
  const unsaved = useUnsavedIds(mode === 'REVIEW' ? reviewAnswers : itemAnswers);
  const worksheets = useMemo(() => withOpen(own.worksheets, unsaved), [own.worksheets, unsaved]);
  const active = activeWorksheet({ ...own, worksheets });
  const { folded, toggle } = useFolded();
  const isSearching = search !== undefined;
  const list = `${active?.id} ${isSearching} ${filter.isOpenOnly} ${filter.isFailedOnly}`;
  const [chosen, setChosen] = useState<{ list: string; category: ServiceId }>();
  // Another list begins with all of its categories.
  if (chosen && chosen.list !== list) setChosen(undefined);
  const category = chosen?.category ?? everyCategory;

  // Whatever changes in the worksheets brings the rail back.
  const railState = `${updateCount} ${active?.id}`;
  const [railFoldedAt, setRailFoldedAt] = useState<string>();
  const hasRail = worksheets.length > 1 && !isSearching;
  const isRailFolded = railFoldedAt === railState;

  const listed = useCallback(
    (worksheet?: StrategyWorksheet) => buildDetailRows(worksheet, { category: everyCategory, mode, filter }),
    [mode, filter],
  );
  const filtered = filter.isOpenOnly || filter.isFailedOnly ? active : undefined;
  const { staying, letGo } = useStayingRows(filtered, list, listed);
  const rows = useMemo(
    () =>
      isSearching
        ? searchRows(worksheets, search)
        : buildDetailRows(active, { category, folded, mode, filter, staying }),
    [isSearching, search, worksheets, active, category, folded, mode, filter, staying],
  );

  const select = useCallback(
    ({ id, reviewTaskId }: StrategyWorksheet) => {
      useStrategyWorksheetsStore.setState({ activeId: id });
      // Also when it was the active one.
      setChosen(undefined);
      if (mode === 'REVIEW' && reviewTaskId) reviewTaskPoint(reviewTaskId).catch(() => {});
    },
    [mode],
  );

  const { taskStatus, taskSubType } = info ?? {};
  const submit = taskSubmitKey(info?.taskId ?? '', active?.id);
  const isLocked = useIsLocked(submit);
  const closed = useMemo(
    () => new Set(worksheets.filter((each) => isClosed(each, taskStatus)).map(({ id }) => String(id))),
    [worksheets, taskStatus],
  );
  const renderRow = useCallback(
    (row: DetailRow) =>
      row.kind === 'category' ? (
        <SectionHeader
          section={row.key}
          name={row.name}
          count={row.count}
          isOpen={row.isOpen}
          onToggle={toggle}
        />
      ) : (
        <ItemRow
          item={row.item}
          mode={mode}
          disabled={
            isLocked || (mode === 'REVIEW' ? isReviewClosed : closed.has(String(row.item.worksheetId)))
          }
          isForShop={isForShop}
          isSearched={isSearching}
          taskStatus={taskStatus}
          taskSubType={taskSubType}
        />
      ),
    [toggle, mode, isReviewClosed, isLocked, closed, isForShop, isSearching, taskStatus, taskSubType],
  );

  const tabs = isSearching ? [] : categoryTabs(active);
  const deadline = !isSearching && active?.reviewExpiredTime;
  return (
    <RailedList
      ref={ref}
      list={active?.id}
      rows={rows}
      renderRow={renderRow}
      onScrolled={letGo}
      head={head}
      tools={
        <>
          {deadline ? (
            <View className="flex-row items-center gap-1.5 bg-orange-wash px-3 py-2">
              <History width={14} height={14} color="#FF7D00" />
              <Text className="flex-1 text-xs text-orange">
                {`须${dayjs(deadline).format('MM月DD号 HH:mm')}前完成点评`}
              </Text>
            </View>
          ) : null}
          <SubmitDoubt submit={submit} />
          {tabs.length > 0 && (
            <LibraryTabs
              tabAlign="left"
              activeKey={String(category)}
              onChange={(key) => setChosen({ list, category: key })}
            >
              {tabs.map(({ id, label }) => (
                <LibraryTabs.TabPane key={id} tab={label} />
              ))}
            </LibraryTabs>
          )}
        </>
      }
      empty={isSearching && !search ? null : <Empty text="暂无数据" />}
      foot={foot}
      rail={
        hasRail
          ? (hidden) => (
              <StrategyWorksheetRail
                worksheets={worksheets}
                active={active}
                mode={mode}
                taskStatus={taskStatus}
                spaceBelow={hidden}
                onSelect={select}
              />
            )
          : undefined
      }
      isRailFolded={isRailFolded}
      toggleRail={() => setRailFoldedAt(isRailFolded ? undefined : railState)}
    />
  );
}
