import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { ServiceId } from '@/task/types';

interface FilterChoices {
  /** 0 for none. */
  worksheetId: ServiceId;
  worksheetName: string;
  /** "1" for positive reports, "0" for the others. */
  reportPositive?: '1' | '0';
  worksheetIdFromRectification?: ServiceId;
  worksheetNameFromRectification: string;
}

interface FilterState extends FilterChoices {
  setWorksheetId(id: ServiceId): void;
  setWorksheetName(name: string): void;
  setReportPositive(positive?: '1' | '0'): void;
  setWorksheetIdFromRectification(id?: ServiceId): void;
  setWorksheetNameFromRectification(name: string): void;
  /** Clears what narrows the reports. */
  clearInspect(): void;
  /** Clears what narrows the reports' issues. */
  clearInspectFromRectification(): void;
}

const noInspect = { worksheetId: 0, worksheetName: '', reportPositive: undefined };
const noInspectFromRectification = {
  worksheetIdFromRectification: undefined,
  worksheetNameFromRectification: '',
};

/** What the user has chosen to narrow disinfection reports, and apart from it their issues. */
export const useDisinfectionFilter = create<FilterState>()((set) => ({
  ...noInspect,
  ...noInspectFromRectification,
  setWorksheetId: (worksheetId) => set({ worksheetId }),
  setWorksheetName: (worksheetName) => set({ worksheetName }),
  setReportPositive: (reportPositive) => set({ reportPositive }),
  setWorksheetIdFromRectification: (worksheetIdFromRectification) => set({ worksheetIdFromRectification }),
  setWorksheetNameFromRectification: (worksheetNameFromRectification) =>
    set({ worksheetNameFromRectification }),
  clearInspect: () => set(noInspect),
  clearInspectFromRectification: () => set(noInspectFromRectification),
}));
emptyAtLoginEnd(useDisinfectionFilter);
