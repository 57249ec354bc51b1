import type { TreeOption, TreeRow, TreeValue } from './treeOption';

/** A tree laid out flat, so that a change costs no search through it. */
export interface TreeIndex {
  /** The caller's nodes, each before its descendants. */
  nodes: readonly TreeOption[];
  /** The row of each node, by the same positions. */
  rows: readonly TreeRow[];
  /** The position of each node's parent; -1 at the top level. */
  parents: readonly number[];
  /** The position after each node's last descendant. */
  ends: readonly number[];
  positions: ReadonlyMap<unknown, number>;
}

export function indexTree(options: readonly TreeOption[]): TreeIndex {
  const nodes: TreeOption[] = [];
  const rows: TreeRow[] = [];
  const parents: number[] = [];
  const ends: number[] = [];
  const positions = new Map<unknown, number>();
  const walk = (level: readonly TreeOption[], parent: number, tier: number) => {
    for (const node of level) {
      const position = nodes.length;
      nodes.push(node);
      rows.push({ ...node, tier });
      parents.push(parent);
      ends.push(position + 1);
      if (!positions.has(node.value)) positions.set(node.value, position);
      if (node.children) walk(node.children, position, tier + 1);
      ends[position] = nodes.length;
    }
  };
  walk(options, -1, 0);
  return { nodes, rows, parents, ends, positions };
}

/** The node of each value; undefined where none has it. */
export const nodesOf = ({ nodes, positions }: TreeIndex, values: readonly TreeValue[]) =>
  values.map((value) => nodes[positions.get(value) ?? -1]);

/** The nodes above a value, the nearest first. */
export function nodesAbove({ nodes, parents, positions }: TreeIndex, value: unknown) {
  const above: TreeOption[] = [];
  let position = parents[positions.get(value) ?? -1] ?? -1;
  for (let node = nodes[position]; node; node = nodes[position]) {
    above.push(node);
    position = parents[position] ?? -1;
  }
  return above;
}

/** The rows whose ancestors are all open. */
export function visibleRows({ rows, ends }: TreeIndex, open: ReadonlySet<TreeValue>) {
  const visible: TreeRow[] = [];
  let position = 0;
  for (let row = rows[0]; row; row = rows[position]) {
    visible.push(row);
    position = open.has(row.value) ? position + 1 : (ends[position] ?? rows.length);
  }
  return visible;
}

/** The nodes with a chosen node below them. */
export function markedValues(index: TreeIndex, chosen: Iterable<unknown>) {
  const marked = new Set<TreeValue>();
  for (const value of chosen) {
    for (const above of nodesAbove(index, value)) {
      if (marked.has(above.value)) break;
      marked.add(above.value);
    }
  }
  return marked;
}

/** Turns a node and all below it; a node above stays chosen only while all below it are. */
export function toggleBranch(index: TreeIndex, selection: readonly TreeValue[], value: TreeValue) {
  const { nodes, ends, positions } = index;
  const nodesBelow = (of: TreeValue) => {
    const position = positions.get(of);
    return position === undefined ? [] : nodes.slice(position + 1, ends[position]);
  };
  const chosen = new Set(selection);
  if (chosen.delete(value)) {
    for (const node of [...nodesBelow(value), ...nodesAbove(index, value)]) chosen.delete(node.value);
    return [...chosen];
  }
  for (const node of nodesBelow(value)) chosen.add(node.value);
  chosen.add(value);
  for (const above of nodesAbove(index, value)) {
    if (!nodesBelow(above.value).every((node) => chosen.has(node.value))) break;
    chosen.add(above.value);
  }
  return [...chosen];
}
