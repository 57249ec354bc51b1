import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { ServiceId } from '@/task/types';

interface PlanFilters {
  /** The creator's id; 0 for none, as for the other two. */
  inspector: ServiceId;
  inspectName: string;
  taskId: ServiceId;
  taskName: string;
  worksheetId: ServiceId;
  worksheetName: string;
}

interface InspectPlanState extends PlanFilters {
  setInspector(id: ServiceId): void;
  setInspectName(name: string): void;
  setTaskId(id: ServiceId): void;
  setTaskName(name: string): void;
  setWorksheetId(id: ServiceId): void;
  setWorksheetName(name: string): void;
  clearInspect(): void;
}

const none: PlanFilters = {
  inspector: 0,
  inspectName: '',
  taskId: 0,
  taskName: '',
  worksheetId: 0,
  worksheetName: '',
};

/** By whom, by which plan and by which worksheet the lists of plans are filtered. */
export const useInspectPlan = create<InspectPlanState>()((set) => ({
  ...none,
  setInspector: (inspector) => set({ inspector }),
  setInspectName: (inspectName) => set({ inspectName }),
  setTaskId: (taskId) => set({ taskId }),
  setTaskName: (taskName) => set({ taskName }),
  setWorksheetId: (worksheetId) => set({ worksheetId }),
  setWorksheetName: (worksheetName) => set({ worksheetName }),
  clearInspect: () => set(none),
}));
emptyAtLoginEnd(useInspectPlan);
