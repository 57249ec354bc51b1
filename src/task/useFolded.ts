import { useCallback, useState } from 'react';

const none: ReadonlySet<string> = new Set();

/** The categories of a list that the user has folded away, by their keys. */
export const useFolded = () => {
  const [folded, setFolded] = useState(none);
  const toggle = useCallback(
    (key: string) =>
      setFolded((before) => {
        const after = new Set(before);
        if (!after.delete(key)) after.add(key);
        return after;
      }),
    [],
  );
  const unfoldAll = useCallback(() => setFolded(none), []);
  return { folded, toggle, unfoldAll };
};
