import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { MutationOptions, QueryOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';

/** A worksheet of a task, as one of the two services names it. */
interface ChoiceSheet {
  workSheetId: ServiceId;
  /** Of the main service. */
  workSheetName?: string;
  /** Whether the user may choose it. */
  selectorSwitch?: boolean;
  /** Of the task service, where `must` says that the user may choose it. */
  worksheetSheetName?: string;
  must?: boolean;
}

type ChoiceReply = ChoiceSheet[] | { workSheetList?: ChoiceSheet[] };

interface SheetsWanted {
  params: { taskId?: ServiceId };
  isGrayUser?: boolean;
}

const loadSheets = ({ params, isGrayUser }: SheetsWanted) => {
  const path = isGrayUser
    ? '/jx-api/common/task/sign-task-item-select-list'
    : '/qv-api/corp/patrol/task/selectorSheetList';
  return orNull(http.get<ChoiceReply>(path, { params }));
};

interface SheetListOptions extends Omit<QueryOptions<ChoiceReply | null>, 'queryKey'>, SheetsWanted {}

/** The worksheets among which the user of a task chooses. */
export const useSelectorSheetList = ({ params, isGrayUser, ...options }: SheetListOptions) =>
  useQuery({
    ...options,
    queryKey: ['selectorSheetList', params, !!isGrayUser],
    queryFn: () => loadSheets({ params, isGrayUser }),
  });

interface WorksheetChoice {
  taskId?: ServiceId;
  worksheetIds: number[];
  isGrayUser?: boolean;
}

export const useChooseWorkSheets = (options?: MutationOptions<unknown, WorksheetChoice>) =>
  useMutation({
    ...options,
    mutationFn: (choice) => {
      const { taskId, worksheetIds, isGrayUser } = choice;
      return isGrayUser
        ? http.post('/jx-api/common/task/sign-select-task-item-update', {
            taskId,
            selectWorkSheetIds: worksheetIds,
          })
        : http.post('/qv-api/corp/patrol/task/chooseWorksheets', choice);
    },
  });

/** The worksheets of a reply: those to choose from, and those that are run in any case. */
export const splitSheets = (reply?: ChoiceReply | null) => {
  const sheets = Array.isArray(reply)
    ? reply.map(({ workSheetId, workSheetName, selectorSwitch }) => ({
        id: Number(workSheetId),
        name: workSheetName,
        isFree: selectorSwitch,
      }))
    : (reply?.workSheetList ?? []).map(({ workSheetId, worksheetSheetName, must }) => ({
        id: Number(workSheetId),
        name: worksheetSheetName,
        isFree: must,
      }));
  return {
    choosable: sheets.filter(({ isFree }) => isFree === true),
    fixed: sheets.filter(({ isFree }) => isFree === false),
  };
};

/** Whether the worksheets of a task have been chosen: a task offers none then. */
export const areSheetsChosen = async (wanted: SheetsWanted) =>
  !splitSheets(await loadSheets(wanted)).choosable.length;
