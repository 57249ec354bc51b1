import dayjs from 'dayjs';
import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';

/** Each of them is empty while nothing is chosen. */
interface TaskFilters {
  /** "DAY", "WEEK" or "MONTH". */
  taskType: string;
  taskStatus: string;
  shopId: string;
  shopName: string;
}

interface FilterState extends TaskFilters {
  setTaskType(change: Pick<TaskFilters, 'taskType'>): void;
  setTaskStatus(change: Pick<TaskFilters, 'taskStatus'>): void;
  setShopId(change: Pick<TaskFilters, 'shopId'>): void;
  setShopName(change: Pick<TaskFilters, 'shopName'>): void;
  clear(): void;
}

const none: TaskFilters = { taskType: '', taskStatus: '', shopId: '', shopName: '' };

const filtersWith = (set: (change: Partial<TaskFilters>) => void): FilterState => ({
  ...none,
  setTaskType: ({ taskType }) => set({ taskType }),
  setTaskStatus: ({ taskStatus }) => set({ taskStatus }),
  setShopId: ({ shopId }) => set({ shopId }),
  setShopName: ({ shopName }) => set({ shopName }),
  clear: () => set(none),
});

/** Of the task centre's self-checks, which their history shares. */
export const useTaskCenterFilter = create<FilterState>()(filtersWith);
emptyAtLoginEnd(useTaskCenterFilter);

/** The days from which the history shows tasks, as "YYYY-MM-DD"; both are empty until the user has chosen some. */
interface Days {
  startTime: string;
  endTime: string;
}

interface HistoryFilterState extends FilterState, Days {
  setTime(days: Days): void;
}

export const useTaskHistoryFilter = create<HistoryFilterState>()((set) => ({
  ...filtersWith(set),
  startTime: '',
  endTime: '',
  setTime: ({ startTime, endTime }) => set({ startTime, endTime }),
}));
emptyAtLoginEnd(useTaskHistoryFilter);

/** The chosen days, or today. */
export const useHistoryDays = (): Days => {
  const today = dayjs().format('YYYY-MM-DD');
  const startTime = useTaskHistoryFilter((state) => state.startTime) || today;
  const endTime = useTaskHistoryFilter((state) => state.endTime) || today;
  return { startTime, endTime };
};
