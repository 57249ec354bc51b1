/*
 * Shares a task, a worksheet id and a list of worksheets between components, in memory only. Each
 * setter replaces its own field and leaves the other two, so a change of task has to set all
 * three.
 */
import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

interface TaskDetailWorksheetState {
  taskInformation: Record<string, unknown>;
  worksheetId: string;
  worksheets: unknown[];
  setTaskInformation(task: Record<string, unknown>): void;
  setWorksheetId(id: string): void;
  setWorksheets(worksheets: unknown[]): void;
}

export const useTaskDetailWorksheet = create<TaskDetailWorksheetState>()((set) => ({
  taskInformation: {},
  worksheetId: '',
  worksheets: [],
  setTaskInformation: (taskInformation) => set({ taskInformation }),
  setWorksheetId: (worksheetId) => set({ worksheetId }),
  setWorksheets: (worksheets) => set({ worksheets }),
}));
emptyAtLoginEnd(useTaskDetailWorksheet);
