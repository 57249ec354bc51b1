import type { ReactNode } from 'react';

export type TreeValue = string | number | boolean;

/** The chosen value, or the list of chosen values of a multiple choice. */
export type TreeSelection = TreeValue | TreeValue[] | null | undefined;

export interface TreeLabelState {
  label: string;
  disabled: boolean;
  /** A node below this one is chosen. */
  labelHighlight: boolean;
  active: boolean;
}

/** A node. Its value is unique in the whole tree. */
export interface TreeOption<Value extends TreeValue = TreeValue> {
  label: string;
  value: Value;
  children?: readonly TreeOption<Value>[] | null;
  /** The row takes no presses that choose it. */
  disabled?: boolean;
  bold?: boolean;
  /** Draws the label of the row. */
  render?: (state: TreeLabelState) => ReactNode;
  renderSwitcherIcon?: () => ReactNode;
  /** Off: the expand icon does not turn when the node is open. */
  switcherIconRotatable?: boolean;
  /** Off: no tinted box stands behind the expand icon. */
  switcherHighlight?: boolean;
}

/** A node in the tree's list. */
export interface TreeRow extends TreeOption {
  /** 0 for a top-level node, one more for each level below. */
  tier: number;
}

export interface HighlightPiece {
  highlight: boolean;
  text: string;
}

/** A node in the list of search results. */
export interface TreeSearchRow extends TreeOption {
  labels?: readonly HighlightPiece[];
}

/** Whether choosing a node chooses those below it too. */
export const TreeMultipleMode = { NORMAL: 'NORMAL', INDEPENDENT: 'INDEPENDENT' } as const;

export type TreeMultipleMode = (typeof TreeMultipleMode)[keyof typeof TreeMultipleMode];

export interface TreeChangeInfo {
  /** The pressed node became chosen; false when it was let go. */
  checked: boolean;
  option: TreeOption;
}
