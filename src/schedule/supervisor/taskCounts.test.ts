/*
 * Runs computedTaskCountSum on small tables of counts and rows and compares the whole returned
 * object, so that an extra or missing count fails a case as well.
 */
import { computedTaskCountSum } from './taskCounts';

/**
 * A row with a field counts by default, as it is permitted and not of the kind ALL.
 */
const row = (field: string | undefined, permission = true, queryType = 'ONLY') => ({
  title: '',
  field,
  permission,
  queryType,
});

test.each<[string, Parameters<typeof computedTaskCountSum>, object | undefined]>([
  [
    'the sum is of the whole numbers',
    [{ a: 60, b: 50 }, [row('a'), row('b')]],
    { a: 60, b: 50, dayTaskCountSum: '99+' },
  ],
  [
    'what the user may not see stays out',
    [{ a: 120, b: 1 }, [row('a', false), row('b')]],
    { a: 120, b: 1, dayTaskCountSum: 1 },
  ],
  [
    'a kind above 99 is a text',
    [{ a: 120 }, [row('a'), row('b')]],
    { a: '99+', b: 0, dayTaskCountSum: '99+' },
  ],
  ['all kinds together count for none', [{ a: 5 }, [row('a', true, 'ALL')]], { a: 5, dayTaskCountSum: 0 }],
  ['without rows there is nothing to show', [{ a: 5 }, []], undefined],
])('%s', (_, [counts, rows], shown) => {
  expect(computedTaskCountSum(counts, rows)).toEqual(shown);
});
