import type { ViewProps } from 'react-native';

export interface DatePickerViewProps extends ViewProps {
  /** Where the wheels start, as ISO text; now when absent. */
  date?: string;
  minDate?: string | Date;
  maxDate?: string | Date;
  /** "date" has the wheels of the day only, "datetime" and "dateminute" those of the time too. */
  mode?: 'date' | 'datetime' | 'dateminute' | (string & {});
  /** Told of every date that the wheels come to rest at. */
  onPick?: (date: string) => void;
}
