import { hall, kitchen, longSheet, type SampleSheet, sealing } from './disinfectionSheets';

export interface SampleTask {
  shopId: string;
  type: 'FIRST_STRUCTURE' | 'SECOND_STRUCTURE' | 'EXIGENCY' | 'DAILY';
  status: 'NEW' | 'WAIT' | 'RUNNING' | 'SUSPEND' | 'CLOSE' | 'COMPLETE' | 'REJECT';
  sheets?: SampleSheet[];
  /** When the company is expected, in days from now. */
  arrivesIn?: number;
  /** The company came, or was assigned, too late. */
  isLate?: boolean;
  /** Nobody has been told off to it yet. */
  hasNoStaff?: boolean;
  /** The company's users may look at it, but not work on it. */
  isForeign?: boolean;
  /** How many days ago a report was submitted; today when absent. */
  finishedBefore?: number;
  /** How the issues of a finished report stand. */
  issues?: ('WAIT_REFORM' | 'WAIT_AUDIT' | 'EXPIRED' | 'REFORMED')[];
  isPositive?: boolean;
}

const types = ['DAILY', 'EXIGENCY', 'FIRST_STRUCTURE', 'SECOND_STRUCTURE'] as const;

/** What the shops and the first company have to do with one another. */
export const disinfectionTasks: SampleTask[] = [
  { shopId: '1001', type: 'EXIGENCY', status: 'NEW' },
  { shopId: '1002', type: 'EXIGENCY', status: 'REJECT' },
  { shopId: '1003', type: 'DAILY', status: 'NEW', arrivesIn: 1 },
  { shopId: '1001', type: 'DAILY', status: 'WAIT', arrivesIn: 0 },
  { shopId: '1002', type: 'EXIGENCY', status: 'WAIT', arrivesIn: 0 },
  { shopId: '1004', type: 'FIRST_STRUCTURE', status: 'WAIT', arrivesIn: 2, hasNoStaff: true },
  { shopId: '1001', type: 'EXIGENCY', status: 'RUNNING', sheets: [kitchen, hall] },
  { shopId: '1002', type: 'DAILY', status: 'RUNNING', sheets: [kitchen], isLate: true },
  { shopId: '1003', type: 'SECOND_STRUCTURE', status: 'RUNNING', sheets: [sealing] },
  { shopId: '1005', type: 'DAILY', status: 'RUNNING', sheets: [hall], isForeign: true },
  { shopId: '1006', type: 'DAILY', status: 'RUNNING', sheets: [longSheet] },
  { shopId: '1004', type: 'FIRST_STRUCTURE', status: 'SUSPEND', sheets: [sealing] },
  { shopId: '1005', type: 'DAILY', status: 'CLOSE' },
  { shopId: '1001', type: 'DAILY', status: 'COMPLETE', issues: [] },
  {
    shopId: '1001',
    type: 'EXIGENCY',
    status: 'COMPLETE',
    issues: ['WAIT_AUDIT', 'WAIT_REFORM', 'WAIT_REFORM', 'EXPIRED'],
    isPositive: true,
    isLate: true,
  },
  { shopId: '1002', type: 'DAILY', status: 'COMPLETE', issues: ['WAIT_REFORM', 'EXPIRED'] },
  { shopId: '1001', type: 'FIRST_STRUCTURE', status: 'COMPLETE', issues: ['REFORMED', 'REFORMED'] },
  { shopId: '1003', type: 'SECOND_STRUCTURE', status: 'COMPLETE', issues: ['WAIT_AUDIT', 'REFORMED'] },
  // A history long enough to be read page by page.
  ...Array.from(
    { length: 25 },
    (_, index): SampleTask => ({
      shopId: '1001',
      type: types[index % types.length] ?? 'DAILY',
      status: 'COMPLETE',
      issues: index % 5 ? [] : ['REFORMED'],
      finishedBefore: index / 2 + 0.5,
    }),
  ),
];
