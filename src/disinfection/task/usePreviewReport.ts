/*
 * Leads from the preview button to the report: it waits until the scores are with the service,
 * counts what is unfilled, asks how to treat that, and navigates. A missing necessary item, a lost
 * focus or the wish to go on filling ends the run early. The worksheets are read from the shared
 * store at the moment they are needed, because answers and other screens can change it during the
 * waits.
 */
import { useNavigation } from '@react-navigation/native';
import { takeAnswers } from '@/task/answering/takeAnswers';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useClient } from '@/ui/hooks/useClient';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { disinfectionKeys, getDisinfectionTaskDetail } from '../disinfectionApi';
import { findScoredItem, scoredItemsOf } from '../scoredSheets';
import { scores, useDisinfection } from '../stores/useDisinfection';
import type { UnfilledHandling } from '../types';
import { takesNoScores } from '../useOpenDisinfection';
import { countUnfilled } from './previewGate';

const choices = [
  { name: '设为“合格”(得满分)', value: 'SET_FULL_SCORE' },
  { name: '设为“不适用”(不计分)', value: 'SET_NOT_APPLY' },
  { name: '返回继续填写', value: 'Back' },
];

const isHandling = (value?: string): value is UnfilledHandling =>
  value === 'SET_FULL_SCORE' || value === 'SET_NOT_APPLY';

/** Opens the preview of a task's report, once the service has every score and nothing necessary is missing. */
export const usePreviewReport = (id: ServiceId) => {
  const navigation = useNavigation();
  const { invalidateQueries } = useClient();
  const { isBusy, run } = useRunOnce();

  const isHeld = () => isSameId(useDisinfection.getState().disinfectionData?.id, id);
  // An empty list counts as nothing unfilled, which would open the report; `isOnScreen` below
  // therefore asks `isHeld` too.
  const sheetsNow = () => (isHeld() ? useDisinfection.getState().disinfectionSheets : []);
  const takeScores = () => {
    // Fixed at the press, so that `allTaken` and `forget` concern the same items even if the store
    // has moved on to another task.
    const ids = sheetsNow()
      .flatMap(scoredItemsOf)
      .map((item) => item.id);
    return takeAnswers({
      // The button shows the wait. A box would still cover what a user opens who does not wait for a dead connection.
      allTaken: () => scores.allTaken(ids),
      // Back from another task, this one has yet to be loaded: nobody can say what it lacks.
      isOnScreen: () => navigation.isFocused() && isHeld(),
      failure: '报告没有预览',
      nameOf: (itemId) => findScoredItem(sheetsNow(), itemId)?.worksheetItemContent,
      isClosed: async () => takesNoScores(await getDisinfectionTaskDetail({ id })),
      closedText: '任务已结束',
      giveUp: () => {
        scores.forget(ids);
        return invalidateQueries([disinfectionKeys.taskDetail]);
      },
    });
  };
  const open = (notFilledItemHandleType?: UnfilledHandling) =>
    navigation.navigate('ReportDetail', { id, ...(notFilledItemHandleType && { notFilledItemHandleType }) });

  const preview = () =>
    run(async () => {
      await takeScores();
      const { unfilled, necessary, needsScore } = countUnfilled(sheetsNow());
      // Comes before the choice, as no handling may stand in for a necessary item. With two items
      // open and one of them necessary, the message says 1.
      if (necessary) {
        showToast({ title: `有${necessary}个必检项未填写，请补充完整后再预览报告。`, icon: 'none' });
        return;
      }
      if (!unfilled) {
        open();
        return;
      }
      const { value } = await actionSheet({
        title: '有检查项未填写,请选择处理方案',
        menuItems: choices,
      });
      // The user may have left while the choice was open.
      if (!navigation.isFocused()) return;
      // A full score makes the open items count; leaving them out can empty a worksheet of scores.
      if (value === 'SET_NOT_APPLY' && needsScore) {
        showToast({ title: '不能全部项为不适用,请填写', icon: 'none' });
        return;
      }
      // "Back", or no value at all, falls through and leaves the user on the task.
      if (isHandling(value)) open(value);
    });
  return { isBusy, preview };
};
