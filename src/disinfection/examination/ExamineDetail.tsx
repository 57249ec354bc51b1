/*
 * Shows the worksheets of a disinfection one at a time, with tabs for their categories, a text
 * search and switches that narrow the items. The chosen worksheet, tab, switches and search text
 * live here as state. From them the rows are derived, by examineRows or, during a search, by
 * foundRows, and RailedList draws them as category headers and item cards. Changing the worksheet
 * or the tab goes through turnTo, so that the tab and the folded categories change together. While
 * scoring, the worksheets first pass through withOpenItems with the ids of unsaved scores.
 */
import { type ReactElement, type ReactNode, type Ref, useCallback, useMemo, useState } from 'react';
import { Pressable, type RefreshControlProps, TextInput, View } from 'react-native';
import { useBackCloses } from '@/shell/hooks/useBackCloses';
import { useUnsavedIds } from '@/task/answering/hooks';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { useFolded } from '@/task/useFolded';
import { RailedList, type RailedListHandle } from '@/task/worksheet/RailedList';
import { SectionHeader } from '@/task/worksheet/SectionHeader';
import { WorksheetRail } from '@/task/worksheet/WorksheetRail';
import { Empty } from '@/ui/components/empty/Empty';
import { Switch } from '@/ui/components/switch/Switch';
import { SimpleTabs } from '@/ui/components/tabs/SimpleTabs';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import useDebounce from '@/ui/hooks/useDebounce';
import { withOpenItems } from '../scoredSheets';
import { scores } from '../stores/useDisinfection';
import type { DisinfectionWorksheet } from '../types';
import type { ScoringProps } from './ButtonGroup';
import { CheckItemCard } from './CheckItemCard';
import { allTab, type ExamineRow, examineRows, examineTabs, foundRows } from './examineRows';

interface ExamineDetailProps extends ScoringProps {
  ref?: Ref<RailedListHandle>;
  /**
   * May be empty: then no worksheet is found, the tools are not drawn and there are no rows. With
   * a single one the rail is left out.
   */
  sheetList: DisinfectionWorksheet[];
  /** The worksheet that is shown first. */
  initExamineActive?: ServiceId;
  /** Of a report: it shows the results. */
  isDetail?: boolean;
  /** Whether the user may score the items. */
  hasOperatePermission?: boolean;
  /** How many items a report leaves out because they do not apply. */
  notHasApplyItemCount?: number;
  /** Stands above the worksheets, and scrolls with them. */
  head?: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** Whether its tab is the open one: in another one the back button closes no search. */
  isActive?: boolean;
}

/**
 * A press on the label flips the value as well as one on the switch. Both hand on the new value,
 * not the old one. The row itself is not accessible, so that a screen reader meets the labelled
 * switch instead of two controls.
 */
const Toggle = ({
  label,
  checked,
  onChange,
}: {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}) => (
  <Pressable
    accessible={false}
    className="min-h-11 flex-row items-center gap-1.5"
    onPress={() => onChange(!checked)}
  >
    <Text className="text-sm text-body">{label}</Text>
    <Switch aria-label={label} checked={checked} onCheckedChange={onChange} />
  </Pressable>
);

/** The worksheets of a disinfection, to be scored or, in a report, to be read. */
export function ExamineDetail({
  ref,
  sheetList,
  initExamineActive,
  isDetail = false,
  hasOperatePermission,
  notHasApplyItemCount,
  head,
  refreshControl,
  shopId,
  isDaily,
  isExigency,
  isActive = true,
}: ExamineDetailProps) {
  // Read at the first render only: a later change of initExamineActive does not move the user to
  // another worksheet.
  const [activeId, setActiveId] = useState(initExamineActive);
  // Can be switched only while scoring, as isFailedOnly can only in a report. It goes on narrowing
  // the hits of a search, although its switch is hidden then.
  const [isOpenOnly, setOpenOnly] = useState(false);
  const [isFailedOnly, setFailedOnly] = useState(false);
  const [isSearching, setSearching] = useState(false);
  // What the input shows, letter by letter; keyword is what the rows are filtered by and may lag
  // behind it.
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');
  const searchSoon = useDebounce(setKeyword, 500, { leading: true });
  // Leaves typed, keyword and tab as they are, so the next search opens with the last text and its
  // hits.
  const endSearch = () => setSearching(false);
  useBackCloses(isSearching && isActive, endSearch);
  const [tab, setTab] = useState(allTab);
  // Holds the row keys of closed categories, such as "category 12", not bare ids: examineRows
  // looks up the very string that the section header is given.
  const { folded, toggle, unfoldAll } = useFolded();

  const unsaved = useUnsavedIds(scores);
  const sheets = useMemo(
    // A report shows what the service has.
    () => (isDetail ? sheetList : withOpenItems(sheetList, unsaved)),
    [isDetail, sheetList, unsaved],
  );
  // Falls back to the first worksheet when activeId is unset or no longer in the list; undefined
  // only when there is none.
  const sheet = sheets.find(({ id }) => isSameId(id, activeId)) ?? sheets[0];
  // A search passes no folded set, so hits in closed categories are found too. The tab and the
  // switches count in both cases.
  const rows = useMemo(() => {
    const filter = { tab, isOpenOnly, isFailedOnly };
    return isSearching ? foundRows(sheet, filter, keyword) : examineRows(sheet, filter, folded);
  }, [sheet, tab, isOpenOnly, isFailedOnly, isSearching, keyword, folded]);

  // Unfolds everything too: a category closed under the tab of all would otherwise open as a bare
  // header when its own tab is chosen.
  const turnTo = (key: string) => {
    setTab(key);
    unfoldAll();
  };
  const select = (id: ServiceId) => {
    // Compared with the worksheet that is shown, not with activeId, which may be undefined while
    // the first one stands there. Pressing the current one thus keeps its tab and folds.
    if (isSameId(id, sheet?.id)) return;
    setActiveId(id);
    // The categories are others there.
    turnTo(allTab);
  };

  // The cards get worksheetId, while the rail and the selection go by id; the two are separate
  // fields and must not be swapped.
  const worksheetId = sheet?.worksheetId ?? '';
  // Keeps its identity while the user types or changes tabs, so the list is not handed a new
  // renderer each time. Whatever a card takes from this component must be among the dependencies,
  // or rows would go on with old values.
  const renderRow = useCallback(
    (row: ExamineRow) =>
      row.kind === 'category' ? (
        <SectionHeader
          section={row.key}
          name={row.name}
          count={row.count}
          isOpen={row.isOpen}
          onToggle={toggle}
        />
      ) : (
        <CheckItemCard
          itemValue={row.item}
          worksheetId={worksheetId}
          isDetail={isDetail}
          hasOperatePermission={hasOperatePermission}
          shopId={shopId}
          isDaily={isDaily}
          isExigency={isExigency}
        />
      ),
    [toggle, worksheetId, isDetail, hasOperatePermission, shopId, isDaily, isExigency],
  );

  // The text for an empty list is held back while a search has no keyword yet, since nothing has
  // been looked for then. The head is hidden during a search.
  return (
    <RailedList
      ref={ref}
      list={sheet?.id}
      rows={rows}
      renderRow={renderRow}
      refreshControl={refreshControl}
      head={head}
      isHeadHidden={isSearching}
      rail={
        sheetList.length > 1
          ? (hidden) => (
              <WorksheetRail
                worksheets={sheetList.map(({ id, worksheetName: name }) => ({ id, name }))}
                activeId={sheet?.id}
                nameClassName="text-foreground"
                spaceBelow={hidden}
                onSelect={select}
              />
            )
          : undefined
      }
      empty={!sheet || (isSearching && !keyword) ? null : <Empty text="暂无数据" />}
      tools={
        !!sheet && (
          <View className="gap-2 bg-white px-3 pt-2 pb-1">
            {!isSearching && (
              <View className="flex-row flex-wrap items-center justify-between gap-x-3">
                <Text
                  numberOfLines={1}
                  className="shrink font-medium"
                >{`明细(${sheet?.worksheetName ?? ''})`}</Text>
                <View className="flex-row items-center gap-3">
                  {isDetail ? (
                    <Toggle label="仅显示不合格" checked={isFailedOnly} onChange={setFailedOnly} />
                  ) : (
                    <>
                      <Toggle label="未填" checked={isOpenOnly} onChange={setOpenOnly} />
                      <TextLink
                        role="button"
                        title="搜索"
                        className="rounded-full bg-muted px-3 py-1"
                        textClassName="text-body"
                        onPress={() => setSearching(true)}
                      />
                    </>
                  )}
                </View>
              </View>
            )}
            {isDetail && !!notHasApplyItemCount && (
              <Text className="rounded border border-line px-2 py-1 text-xs text-hint">
                {`有${notHasApplyItemCount}个检查项被设为"不适用"，已从报告中隐藏`}
              </Text>
            )}
            {/* At the top of the screen, beside the button that opens the photos of a task that is scored. */}
            <View className={isSearching && hasOperatePermission ? 'mr-16 min-h-14' : undefined}>
              <SimpleTabs tabs={examineTabs(sheet)} activeTabKey={tab} setActiveTabKey={turnTo} />
            </View>
            {isSearching && (
              <View className="flex-row items-center gap-3">
                <TextInput
                  autoFocus
                  className="h-10 min-w-0 flex-1 rounded-md bg-panel px-3 text-sm text-foreground"
                  placeholder="请输入内容"
                  placeholderTextColor="#C9CDD4"
                  value={typed}
                  onChangeText={(text) => {
                    // The input is controlled, so its text is set at once; only the filtering
                    // waits for the debounce.
                    setTyped(text);
                    searchSoon(text);
                  }}
                />
                <TextLink role="button" title="取消" onPress={endSearch} />
              </View>
            )}
          </View>
        )
      }
    />
  );
}
