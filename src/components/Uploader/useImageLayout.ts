import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const isLastRow = (count: number, columns: number, index: number) =>
  Math.ceil(count / columns) === Math.ceil((index + 1) / columns);

/** Which margins an entry of a grid needs: none at the grid's right and lower edges. */
const getMargins = (count: number, columns: number, index: number) => ({
  right: (index + 1) % columns !== 0,
  bottom: !isLastRow(count, columns, index),
});

/** Records a grid's width and tells how wide its entries may be. */
export function useImageLayout() {
  const [width, setWidth] = useState(0);
  const recordLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setWidth(Math.floor(nativeEvent.layout.width)),
    [],
  );
  const getItemWidth = useCallback(
    (columns: number, gap: number) => (width - (columns - 1) * gap) / columns,
    [width],
  );
  return { recordLayout, getItemWidth, getMargins };
}
