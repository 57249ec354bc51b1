import dayjs from 'dayjs';
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useIsLocked, useIsSubmitting, useUnsavedIds } from '@/task/answering/hooks';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { useFolded } from '@/task/useFolded';
import { useStayingRows } from '@/task/useStayingRows';
import { SectionHeader } from '@/task/worksheet/SectionHeader';
import { Empty } from '@/ui/components/empty/Empty';
import { Text } from '@/ui/components/text/Text';
import { List } from '@/ui/icons/signs';
import { itemAnswers, reviewAnswers } from '../task/answers';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
import { reviewTaskPoint } from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { activeWorksheet, useStrategyWorksheetsStore, withOpen } from '../task/useStrategyWorksheetsStore';
import { CategoryTabs } from './CategoryTabs';
import { buildDetailRows, categoryTabs, type DetailRow, everyCategory, searchRows } from './detailRows';
import { ItemRow } from './ItemRow';
import { type ItemFilter, isClosed, type OperateStatus } from './modes';
import { RailedList } from './RailedList';
import type { OwnState } from './useOpenWorksheets';
import { WorksheetRail } from './WorksheetRail';

interface TaskListProps {
  /** The screen's own worksheets. */
  own: OwnState;
  info?: StrategyTaskInfo | null;
  mode?: OperateStatus;
  /** Whether the active worksheet takes no more reviews. */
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
  const [chosen, setChosen] = useState<{ worksheetId?: ServiceId; category: ServiceId }>();
  // Another worksheet begins with all of its categories.
  const category = chosen && isSameId(chosen.worksheetId, active?.id) ? chosen.category : everyCategory;
  const isSearching = search !== undefined;

  // Whatever changes in the worksheets brings the rail back.
  const railState = `${updateCount} ${active?.id}`;
  const [railFoldedAt, setRailFoldedAt] = useState<string>();
  const hasRail = worksheets.length > 1 && !isSearching;
  const isRailShown = hasRail && railFoldedAt !== railState;

  const listed = useCallback(
    (worksheet?: StrategyWorksheet) => buildDetailRows(worksheet, { category: everyCategory, mode, filter }),
    [mode, filter],
  );
  const list = `${active?.id} ${filter.isOpenOnly} ${filter.isFailedOnly}`;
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
      setChosen(undefined);
      if (mode === 'REVIEW' && reviewTaskId) reviewTaskPoint(reviewTaskId).catch(() => {});
    },
    [mode],
  );

  const { taskStatus, taskSubType } = info ?? {};
  const submit = taskSubmitKey(info?.taskId ?? '', active?.id);
  const isLocked = useIsLocked(submit);
  const isInDoubt = useIsSubmitting(submit) !== isLocked;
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
    <View className="flex-1 overflow-hidden">
      <RailedList
        rows={rows}
        renderRow={renderRow}
        onScrolled={letGo}
        head={head}
        tools={
          <>
            {deadline ? (
              <Text className="bg-orange-wash px-3 py-2 text-xs text-orange">
                {`须${dayjs(deadline).format('MM月DD号 HH:mm')}前完成点评`}
              </Text>
            ) : null}
            {isInDoubt && (
              <Text className="bg-orange-wash px-3 py-2 text-xs text-orange">
                没有收到提交的结果，请再按一次提交
              </Text>
            )}
            {tabs.length > 0 && (
              <CategoryTabs
                tabs={tabs}
                active={category}
                onChange={(id) => setChosen({ worksheetId: active?.id, category: id })}
              />
            )}
          </>
        }
        empty={isSearching && !search ? null : <Empty text="暂无数据" />}
        foot={foot}
        rail={
          isRailShown
            ? (hidden) => (
                <WorksheetRail
                  worksheets={worksheets}
                  active={active}
                  mode={mode}
                  taskStatus={taskStatus}
                  spaceBelow={hidden + 64}
                  onSelect={select}
                />
              )
            : undefined
        }
      />
      {hasRail && (
        <Pressable
          role="button"
          aria-label={isRailShown ? '收起检查表' : '展开检查表'}
          className="absolute bottom-3 left-3 size-11 items-center justify-center rounded-full bg-white active:bg-accent"
          style={{ boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' }}
          onPress={() => setRailFoldedAt(isRailShown ? railState : undefined)}
        >
          <List width={22} height={22} />
        </Pressable>
      )}
    </View>
  );
}
