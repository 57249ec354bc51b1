import type { AxiosResponse } from 'axios';
import type { Envelope } from '@/http/envelope';
import type { WorksheetName } from '../../supervisorApi/plans';
import type { PickItem } from './SelectionListItem';

/** The worksheets of a whole reply, to pick from. */
export const filterSheetList = ({ data }: AxiosResponse<Envelope<WorksheetName[]>>): PickItem[] =>
  (data.data ?? []).map(({ id, sheetName }) => ({ label: sheetName, value: id }));
