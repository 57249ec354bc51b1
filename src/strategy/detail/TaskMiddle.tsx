import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { memo, useCallback, useMemo, useState } from 'react';
import { FlatList, type ListRenderItem, View } from 'react-native';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import { submitOnce } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { CheckItemInfo } from '../itemHead/CheckItemInfo';
import { PageLayout } from '../PageLayout';
import { CheckItem } from '../selfItems/CheckItem';
import { CheckItemSampleImage } from '../selfItems/CheckItemSampleImage';
import { isFilled, isNecessary } from '../task/itemKinds';
import type { StrategyCheckItem } from '../task/records';
import { hasStatus, taskSubmitKey } from '../task/submitting';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import {
  allItems,
  findWorksheet,
  isStrategyTaskShown,
  itemsOf,
  selectOpenItems,
  useStrategyWorksheetsStore,
} from '../task/useStrategyWorksheetsStore';
import { leaveField, takeItems } from './takeItems';
import { useReportRefresh } from './useReportRefresh';
import { useSubmittedMeanwhile } from './useSubmittedMeanwhile';
import { useWorksheetSubmit } from './useWorksheetSubmit';

interface MissingItemProps {
  item: StrategyCheckItem;
  /** Whether it stands on a worksheet of products. */
  isValidity: boolean;
}

const MissingItem = memo(function MissingItem({ item, isValidity }: MissingItemProps) {
  return (
    <View className="gap-2 bg-white px-3 py-3">
      <CheckItemInfo data={item} />
      <CheckItemSampleImage simpleImages={item.simpleImages} />
      <CheckItem data={item} isValidity={isValidity} />
    </View>
  );
});

const keyOf = ({ id }: StrategyCheckItem) => String(id);
const Line = () => <View className="h-2" />;

/** What a worksheet has lacked since the user opened this screen: an answered item stays until they leave it. */
const useMissingItems = (worksheetId: ServiceId, taskType: RootParams['TaskMiddle']['taskType']) => {
  const worksheets = useStrategyWorksheetsStore((state) => state.worksheets);
  const [ids, setIds] = useState<ReadonlySet<string>>(new Set());
  const { filterValidityItems, filterOtherItems } = selectOpenItems(worksheets);
  const missing = (taskType === 'VALIDITY' ? filterValidityItems : filterOtherItems)(worksheetId).map(keyOf);
  // A colleague may take an answer back meanwhile.
  if (missing.some((id) => !ids.has(id))) setIds(new Set([...ids, ...missing]));
  return useMemo(() => allItems(worksheets).filter((item) => ids.has(keyOf(item))), [worksheets, ids]);
};

const hasStockStatus = ({ data, validityDetails }: StrategyCheckItem) =>
  !!validityDetails?.length || (!!data?.validityStatus && data.validityStatus !== 'NOT_FILLED');

/** Why a worksheet cannot be submitted yet. */
const obstacleOf = (items: StrategyCheckItem[], taskType: RootParams['TaskMiddle']['taskType']) => {
  if (taskType === 'VALIDITY') return items.every(hasStockStatus) ? undefined : '请选择缺货和未售';
  return items.some((item) => isNecessary(item) && !isFilled(item)) ? '请填写必填项' : undefined;
};

/** What a worksheet still lacks, to be answered before it is submitted. */
export function TaskMiddle() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { refresh } = useReportRefresh();
  const { taskId = '', worksheetId = '', taskType, isLastWorksheet } = useScreenParams<'TaskMiddle'>();
  const items = useMissingItems(worksheetId, taskType);
  const drawItem = useCallback<ListRenderItem<StrategyCheckItem>>(
    ({ item }) => <MissingItem item={item} isValidity={taskType === 'VALIDITY'} />,
    [taskType],
  );
  const isSubmittedMeanwhile = useSubmittedMeanwhile();
  const { isBusy, run } = useRunOnce();
  const hasWorksheet = useStrategyWorksheetsStore(({ worksheets }) => worksheets.length > 0);

  // Another task may have taken the place of this one while the user was elsewhere.
  useFocusEffect(
    useCallback(() => {
      if (!hasWorksheet) leave();
    }, [hasWorksheet, leave]),
  );

  const goOn = () => {
    // First: only for a user who is elsewhere does the task's own screen load the list beneath it.
    leave();
    noticeTaskDetail(TaskDetailNotice.TaskDetailNextWorksheet);
    // The task's own screen was left, too, and loads nothing again.
    if (!isStrategyTaskShown(taskId)) refresh().catch(noop);
  };
  const submitWorksheet = useWorksheetSubmit(taskId, goOn, 1);

  const confirm = () =>
    run(async () => {
      await leaveField();
      if (taskType !== 'SELF' && taskType !== 'VALIDITY') {
        navigation.navigate('PatrolTaskDetailStrategy', { taskId, isPreview: true });
        return;
      }
      await submitOnce(taskSubmitKey(taskId, worksheetId), async () => {
        const worksheet = findWorksheet(worksheetId);
        if (!worksheet) return;
        await takeItems(itemsOf(worksheet), navigation, {
          failure: '检查表没有提交',
          isClosed: () => hasStatus(taskId, worksheetId, 'SUBMITTED'),
          goOn: leave,
        });
        // By now the answers are in.
        const findObstacle = () => obstacleOf(itemsOf(findWorksheet(worksheetId) ?? worksheet), taskType);
        if (findObstacle() && (await isSubmittedMeanwhile(worksheetId))) {
          goOn();
          return;
        }
        const obstacle = findObstacle();
        if (obstacle) Toast({ type: 'text', message: obstacle });
        else await submitWorksheet(worksheetId, !!isLastWorksheet);
      });
    });

  return (
    <PageLayout
      className="bg-accent"
      footer={<SubmitButton className="flex-1" title="确认" isBusy={isBusy} onPress={confirm} />}
    >
      <FlatList
        className="flex-1"
        contentContainerClassName="py-2"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        data={items}
        keyExtractor={keyOf}
        renderItem={drawItem}
        ItemSeparatorComponent={Line}
        initialNumToRender={8}
        windowSize={5}
      />
      <SubmitCover submit={taskSubmitKey(taskId, worksheetId)} />
    </PageLayout>
  );
}
