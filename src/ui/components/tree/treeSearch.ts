import { compact, escapeRegExp } from 'es-toolkit';
import { nodesAbove, type TreeIndex } from './treeIndex';
import type { HighlightPiece, TreeSearchRow } from './treeOption';

/** A label cut at each place where the keyword stands; empty when it stands nowhere. */
export function buildHighlightLabelConfig(
  label: string | null | undefined,
  keyword: string,
): HighlightPiece[] {
  // Services leave names out.
  if (!keyword || !label) return [];
  // Splitting by a group keeps what matched, at every second place.
  const pieces = label.split(new RegExp(`(${escapeRegExp(keyword)})`, 'gi'));
  if (pieces.length === 1) return [];
  return pieces
    .map((text, position) => ({ highlight: position % 2 === 1, text }))
    .filter((piece) => piece.text !== '');
}

/** The nodes whose label holds the keyword, each followed by where it stands in the tree. */
export function searchTree(index: TreeIndex, keyword: string): TreeSearchRow[] {
  return index.nodes.flatMap((node) => {
    const labels = buildHighlightLabelConfig(node.label, keyword);
    if (labels.length === 0) return [];
    const above = compact(nodesAbove(index, node.value).map((other) => other.label));
    if (above.length > 0) labels.push({ highlight: false, text: ` / ${above.join(' / ')}` });
    return [{ ...node, labels }];
  });
}
