import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { submitOnce } from '@/task/answering/submits';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { countProgress } from '../task/progress';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
import { changeSelfWorksheet, finishSelfTask, taskSubmitKey } from '../task/submitting';
import {
  activeWorksheet,
  itemsOf,
  selectOpenItems,
  showNextWorksheet,
  useStrategyWorksheetsStore,
} from '../task/useStrategyWorksheetsStore';
import { isLastWorksheet } from './modes';
import { leaveField, takeAnswers } from './takeAnswers';
import { useReportRefresh } from './useReportRefresh';

/** Submits and withdraws the worksheets of a shop's task, and with the last one the task. */
export const useShopSubmission = (
  { taskId, shopId }: Pick<StrategyTaskInfo, 'taskId' | 'shopId'>,
  reload: () => Promise<unknown>,
) => {
  const navigation = useNavigation();
  const { refresh } = useReportRefresh();
  const { isBusy, run } = useRunOnce();
  const isTaskDue = useStrategyWorksheetsStore((state) => !!state.isTaskDue);

  const finish = async () => {
    await finishSelfTask(taskId);
    refresh().catch(noop);
    if (navigation.isFocused()) navigation.goBack();
  };

  const openMissing = (worksheet: StrategyWorksheet, isLast: boolean) => {
    if (!navigation.isFocused()) return;
    navigation.navigate('TaskMiddle', {
      taskId,
      worksheetId: worksheet.id,
      shopId,
      taskType: worksheet.type,
      isLastWorksheet: isLast,
      ...(!isLast && { callback: () => void reload().catch(noop) }),
    });
  };

  /** Whether the worksheet lacks something; the user is led to it. */
  const asksForMissing = async (worksheet: StrategyWorksheet, isLast: boolean) => {
    const { worksheets } = useStrategyWorksheetsStore.getState();
    const { filterValidityItems, filterOtherItems } = selectOpenItems(worksheets);
    if (worksheet.type === 'VALIDITY') {
      const isMissing = filterValidityItems(worksheet.id).length > 0;
      if (isMissing) openMissing(worksheet, isLast);
      return isMissing;
    }
    const count = isLast ? countProgress(worksheets).NFNC : filterOtherItems(worksheet.id).length;
    if (!count) return false;
    const answer = await AlertDialog.Dialog({
      title: '温馨提示',
      description: `还有${isLast ? `${count}个` : ''}未完成的必检项，请确认后再提交报告`,
      confirmBtnTitle: '去完成',
    });
    if (answer === 'confirm') openMissing(worksheet, isLast);
    return true;
  };

  const submit = () =>
    run(async () => {
      await leaveField();
      const state = useStrategyWorksheetsStore.getState();
      const worksheet = activeWorksheet(state);
      if (!worksheet || !navigation.isFocused()) return;
      const isLast = isLastWorksheet(state.worksheets);
      await submitOnce(taskSubmitKey(taskId, worksheet.id), async () => {
        if (!isTaskDue) {
          await takeAnswers(itemsOf(worksheet), navigation, '检查表没有提交');
          if (await asksForMissing(worksheet, isLast)) return;
          await changeSelfWorksheet(taskId, worksheet.id, 'SUBMITTED');
        }
        if (isLast) await finish();
        else {
          await reload().catch(noop);
          showNextWorksheet();
        }
      });
    });

  const withdraw = () =>
    run(async () => {
      const worksheet = activeWorksheet(useStrategyWorksheetsStore.getState());
      if (!worksheet) return;
      await changeSelfWorksheet(taskId, worksheet.id, 'UN_SUBMITTED');
      await reload().catch(noop);
      showNextWorksheet();
    });

  return { isBusy, isTaskDue, submit, withdraw };
};
