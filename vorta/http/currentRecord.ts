interface Loaded<Record> {
  data?: Record | null;
  isError: boolean;
}

/** What a screen shows of a record: after a failed reload nothing, as the older state would pass for the new one. */
export const currentRecord = <Record extends object>({ data, isError }: Loaded<Record>): Partial<Record> =>
  (!isError && data) || {};
