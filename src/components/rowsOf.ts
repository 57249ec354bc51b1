/** The rows of all pages. One that new rows have pushed from a page to the next comes with both. */
export const rowsOf = <Row>(
  pages: readonly (readonly Row[])[],
  keyOf: (row: Row, index: number) => string | number,
) => {
  const known = new Set<string | number>();
  let count = 0;
  return pages.flatMap((page) => {
    const entries = page.map((row) => ({ row, key: keyOf(row, count++) }));
    const added = entries.filter(({ key }) => !known.has(key));
    for (const { key } of entries) known.add(key);
    return added.map(({ row }) => row);
  });
};
