/*
 * Checks which rows a worksheet yields and in what order, for check items and for products. Two
 * sample worksheets cover the edge cases of "unfinished", and a helper shortens the rows to
 * headers and ids so that a whole list fits on one line of the table.
 */
import type { SelfCheckItem, SelfWorksheet, ValidityDto } from '@/task/types';
import { buildReviewRows } from './reviewRows';

const item = (id: number, more: Partial<SelfCheckItem>): SelfCheckItem => ({
  taskWorksheetItemId: id,
  ...more,
});
const product = (id: number, more: Partial<ValidityDto> = {}): ValidityDto => ({
  taskItemId: id,
  content: `产品${id}`,
  ...more,
});
const photo = { id: 'p', name: '', url: 'p.jpg', contentType: 'image/jpeg' };

/**
 * Two categories share a name, so just their position tells them apart. Item 3 has a text but no
 * judgement and stays open; item 4 holds a space and counts as filled. Item 9 is done by having
 * any content at all, unlike 8.
 */
const kitchen: SelfWorksheet = {
  worksheetId: 1,
  categories: [
    {
      name: '卫生',
      items: [
        item(1, { actionType: 'JUDGE' }),
        item(2, { actionType: 'JUDGE', shopCheckContent: { normalFlag: false } }),
        item(3, { actionType: 'JUDGE', shopCheckContent: { normalFlag: null, text: '有油污' } }),
        item(4, { actionType: 'GAP_FILLING', shopCheckContent: { text: ' ' } }),
        item(5, { actionType: 'GAP_FILLING', shopCheckContent: { text: '' } }),
      ],
    },
    {
      name: '卫生',
      items: [
        item(6, { actionType: 'PHOTOGRAPH', shopCheckContent: { images: [photo] } }),
        item(7, { actionType: 'PHOTOGRAPH', shopCheckContent: { images: [] } }),
        item(8, { actionType: 'NOT_ACTION' }),
        item(9, { actionType: 'NOT_ACTION', shopCheckContent: {} }),
      ],
    },
    { name: '空' },
  ],
};
/**
 * Its check item must never appear, because an expiry worksheet lists products alone. Product 12
 * is out of stock but has no time, so it remains among the unfinished.
 */
const fridge: SelfWorksheet = {
  worksheetId: 2,
  categories: [
    {
      name: '冷藏',
      items: [item(1, {})],
      validityDtos: [
        product(11, { expirationTimes: [{ instant: '2026-01-01T00:00:00Z' }] }),
        product(12, { status: 'STOCKOUT' }),
        product(13, { expirationTimes: [] }),
      ],
    },
  ],
};

/** A header with its count, "-" when closed; an item or product by its id. */
const rowsOf = (worksheet: SelfWorksheet, isUnfinishedOnly: boolean, ...closed: string[]) =>
  buildReviewRows(worksheet, {
    worksheetType: worksheet === fridge ? 'VALIDITY' : 'SELF',
    closed: new Set(closed),
    isUnfinishedOnly,
  }).map((row) => {
    // A category without entries has an empty count, which leaves the trailing space in "空 ".
    if (row.kind === 'section') return `${row.isOpen ? '' : '-'}${row.name} ${row.count}`;
    return row.kind === 'item' ? row.item.taskWorksheetItemId : row.product.taskItemId;
  });

// Counts follow their own rule and ignore the filter: the first header says 3/5 while 1, 3 and 5
// are listed as open. The key 卫生_0 closes the first section and leaves its namesake, 卫生_1, open.
test.each<[string, SelfWorksheet, boolean, string[], (string | number)[]]>([
  ['all', kitchen, false, [], ['卫生 3/5', 1, 2, 3, 4, 5, '卫生 1/4', 6, 7, 8, 9, '空 ']],
  ['what lacks an answer', kitchen, true, [], ['卫生 3/5', 1, 3, 5, '卫生 1/4', 7, 8, '空 ']],
  ['one of two sections of a name closed', kitchen, true, ['卫生_0'], ['-卫生 3/5', '卫生 1/4', 7, 8, '空 ']],
  ['products', fridge, false, [], ['冷藏 3/3', 11, 12, 13]],
  ['products without a recorded date', fridge, true, [], ['冷藏 3/3', 12, 13]],
])('rows: %s', (_, worksheet, isUnfinishedOnly, closed, rows) => {
  expect(rowsOf(worksheet, isUnfinishedOnly, ...closed)).toEqual(rows);
});
