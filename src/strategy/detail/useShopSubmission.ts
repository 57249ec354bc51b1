import { useNavigation } from '@react-navigation/native';
import { submitOnce } from '@/task/answering/submits';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { countProgress } from '../task/progress';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
import { changeSelfWorksheet, hasStatus, taskSubmitKey } from '../task/submitting';
import {
  activeWorksheet,
  itemsOf,
  selectOpenItems,
  useStrategyWorksheetsStore,
} from '../task/useStrategyWorksheetsStore';
import { isLastWorksheet } from './modes';
import { leaveField, takeItems } from './takeItems';
import { useSubmittedMeanwhile } from './useSubmittedMeanwhile';
import { useWorksheetSubmit } from './useWorksheetSubmit';

/** Submits and withdraws the worksheets of a shop's task, and with the last one the task. */
export const useShopSubmission = (
  { taskId, shopId }: Pick<StrategyTaskInfo, 'taskId' | 'shopId'>,
  goOn: () => Promise<void>,
) => {
  const navigation = useNavigation();
  const submitWorksheet = useWorksheetSubmit(taskId, goOn);
  const isSubmittedMeanwhile = useSubmittedMeanwhile();
  const { isBusy, run } = useRunOnce();

  const isLast = () => isLastWorksheet(useStrategyWorksheetsStore.getState().worksheets);

  const openMissing = (worksheet: StrategyWorksheet) => {
    if (!navigation.isFocused()) return;
    navigation.navigate('TaskMiddle', {
      taskId,
      worksheetId: worksheet.id,
      shopId,
      taskType: worksheet.type,
      isLastWorksheet: isLast(),
    });
  };

  /** How much the worksheet lacks, and with the last one all of them. */
  const countMissing = ({ id, type }: StrategyWorksheet) => {
    const { worksheets } = useStrategyWorksheetsStore.getState();
    const { filterValidityItems, filterOtherItems } = selectOpenItems(worksheets);
    if (type === 'VALIDITY') return filterValidityItems(id).length;
    if (!isLast()) return filterOtherItems(id).length;
    // Products that are out of stock were submitted without a time.
    const isSettled = (each: StrategyWorksheet) =>
      each.type === 'VALIDITY' && each.selfStatus === 'SUBMITTED';
    return countProgress(worksheets.filter((each) => !isSettled(each))).NFNC;
  };

  /** Leads the user to what is missing. */
  const askForMissing = async (worksheet: StrategyWorksheet, count: number) => {
    if (worksheet.type !== 'VALIDITY') {
      const answer = await AlertDialog.Dialog({
        title: '温馨提示',
        description: `还有${isLast() ? `${count}个` : ''}未完成的必检项，请确认后再提交报告`,
        confirmBtnTitle: '去完成',
      });
      if (answer !== 'confirm') return;
    }
    openMissing(worksheet);
  };

  const submit = () =>
    run(async () => {
      await leaveField();
      const worksheet = activeWorksheet(useStrategyWorksheetsStore.getState());
      if (!worksheet || !navigation.isFocused()) return;
      const missing = await submitOnce(taskSubmitKey(taskId, worksheet.id), async () => {
        // After a refused task only the task is sent again.
        if (worksheet.selfStatus !== 'SUBMITTED') {
          await takeItems(itemsOf(worksheet), navigation, {
            failure: '检查表没有提交',
            isClosed: () => hasStatus(taskId, worksheet.id, 'SUBMITTED'),
          });
          if (countMissing(worksheet) && (await isSubmittedMeanwhile(worksheet.id))) {
            await goOn();
            return 0;
          }
          const count = countMissing(worksheet);
          if (count) return count;
        }
        await submitWorksheet(worksheet.id, isLast());
        return 0;
      });
      if (missing) await askForMissing(worksheet, missing);
    });

  const withdraw = () =>
    run(async () => {
      const worksheet = activeWorksheet(useStrategyWorksheetsStore.getState());
      if (!worksheet) return;
      await changeSelfWorksheet(taskId, worksheet.id, 'UN_SUBMITTED');
      await goOn();
    });

  return { isBusy, submit, withdraw };
};
