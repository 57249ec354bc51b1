import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type { StrategyCategory, StrategyCheckItem, StrategyWorksheet } from '../task/records';
import { type ItemFilter, isHidden, type OperateStatus } from './modes';

/** A row of a worksheet: the head of a category, or one of its items. */
export type DetailRow =
  | { kind: 'category'; key: string; name: string; count: string; isOpen: boolean }
  | { kind: 'item'; key: string; item: StrategyCheckItem };

/** Stands for all categories of a worksheet; a text, as the keys of tabs are. */
export const everyCategory = '-1';

const countOf = (categories: StrategyCategory[]) => {
  const items = categories.flatMap(({ data }) => data ?? []);
  return `${items.filter(({ filled }) => filled).length}/${items.length}`;
};

/** The tabs above a worksheet of several categories; a single one needs none. */
export const categoryTabs = (worksheet?: StrategyWorksheet) => {
  const categories = worksheet?.data ?? [];
  if (categories.length < 2) return [];
  return [
    { id: everyCategory, label: `全部(${countOf(categories)})` },
    ...categories.map((category) => ({
      id: category.id,
      label: `${category.name ?? ''}(${countOf([category])})`,
    })),
  ];
};

interface RowChoice {
  category: ServiceId;
  /** The keys of the categories that the user has folded. */
  folded?: ReadonlySet<string>;
  mode?: OperateStatus;
  filter: ItemFilter;
  /** The keys of rows that are listed though the filter would hide them by now. */
  staying?: ReadonlySet<string>;
}

const itemRow = (item: StrategyCheckItem): DetailRow => ({ kind: 'item', key: `item ${item.id}`, item });

export const buildDetailRows = (
  worksheet: StrategyWorksheet | undefined,
  { category, folded, mode, filter, staying }: RowChoice,
): DetailRow[] =>
  (worksheet?.data ?? [])
    .filter(({ id }) => category === everyCategory || isSameId(id, category))
    .flatMap((each) => {
      const key = `category ${each.id}`;
      const isOpen = !folded?.has(key);
      const head: DetailRow = {
        kind: 'category',
        key,
        name: each.name ?? '',
        count: countOf([each]),
        isOpen,
      };
      const items = isOpen ? (each.data ?? []).map(itemRow) : [];
      const isListed = (row: DetailRow) =>
        row.kind === 'item' && (!isHidden(row.item, mode, filter) || !!staying?.has(row.key));
      return [head, ...items.filter(isListed)];
    });

/** The items of all worksheets whose question contains a text. */
export const searchRows = (worksheets: StrategyWorksheet[], text: string) =>
  text
    ? worksheets
        .flatMap(({ data }) => data?.flatMap((category) => category.data ?? []) ?? [])
        .filter(({ worksheetItemContent }) => worksheetItemContent?.includes(text))
        .map(itemRow)
    : [];
