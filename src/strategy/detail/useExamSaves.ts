import { useQueryClient } from '@tanstack/react-query';
import { isEqual } from 'es-toolkit';
import { create } from 'zustand';
import { emptyAtLoginEnd, inLogin } from '@/shell/loginEnd';
import type { ExamSituation } from '../task/records';
import { examKeyOf, submitExamConfirm, type TaskView } from '../task/strategyTaskApi';

interface ExamSaves {
  last: Promise<unknown>;
  /** What was written here: the service may have any of it. */
  remarks: (string | undefined)[];
}

/** The saves of each task's exam: who leaves a task on a slow line may open it again before they have ended. */
const useSaves = create<Record<string, ExamSaves | undefined>>()(() => ({}));
emptyAtLoginEnd(useSaves);

export const situationOf = (exam?: ExamSituation | null) => ({
  confirm: !!exam?.confirm,
  remark: exam?.remark ?? '',
});

/** Saves the changes of a task's exam one after another, each with all the rest; `data` is what was loaded of it. */
export const useExamSaves = (view: TaskView, data?: ExamSituation | null) => {
  const client = useQueryClient();
  const task = String(view.taskId);
  const { remarks = [] } = useSaves((saves) => saves[task]) ?? {};
  const queryKey = examKeyOf(view);
  /** As the last save or load has left it. */
  const newest = () => situationOf(client.getQueryData<ExamSituation | null>(queryKey) ?? data);
  const lastEnded = () => inLogin(Promise.allSettled([useSaves.getState()[task]?.last]));

  const save = (change: ExamSituation) => {
    const last = lastEnded().then(async ([{ status }]) => {
      const next = { ...newest(), ...change };
      // The service may have taken one that failed.
      if (status === 'fulfilled' && isEqual(next, newest())) return;
      await submitExamConfirm({ ...next, taskId: view.taskId });
      // A load that began before would bring back what this has replaced.
      await client.cancelQueries({ queryKey });
      client.setQueryData(queryKey, next);
    });
    useSaves.setState((saves) => ({
      [task]: { last, remarks: [...(saves[task]?.remarks ?? []), change.remark] },
    }));
    return last;
  };

  return { remarks, newest, lastEnded, save };
};
