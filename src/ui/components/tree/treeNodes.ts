import type { TreeOption, TreeValue } from './treeOption';

type Nodes = readonly TreeOption[];

/** All nodes, each before its descendants and these before its next sibling. */
export function flattenDeepWidthChildren(nodes: Nodes): TreeOption[] {
  const all: TreeOption[] = [];
  const walk = (level: Nodes) => {
    for (const node of level) {
      all.push(node);
      if (node.children) walk(node.children);
    }
  };
  walk(nodes);
  return all;
}

export const findNodeByValue = (nodes: Nodes, value: unknown) =>
  flattenDeepWidthChildren(nodes).find((node) => node.value === value);

/** The values of the nodes given and of all below them. */
export const findAllChildrenValue = (nodes: Nodes): TreeValue[] =>
  flattenDeepWidthChildren(nodes).map((node) => node.value);

export const findParentNodeByValue = (nodes: Nodes, value: unknown) =>
  flattenDeepWidthChildren(nodes).find((node) => node.children?.some((child) => child.value === value)) ??
  null;

/** The nodes above a value, the nearest first. */
export const findAllParentNodeByValue = (nodes: Nodes, value: unknown) => pathTo(nodes, value) ?? [];

function pathTo(nodes: Nodes, value: unknown): TreeOption[] | undefined {
  for (const node of nodes) {
    if (node.value === value) return [];
    const path = node.children && pathTo(node.children, value);
    if (path) return [...path, node];
  }
}
