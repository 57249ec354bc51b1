import { useState } from 'react';

/** Counts the openings of a sheet: as a key, it builds the content anew also when the sheet had not quite gone. */
export function useOpening(visible: boolean) {
  const [latest, setLatest] = useState({ visible, count: 0 });
  if (latest.visible !== visible) setLatest({ visible, count: latest.count + (visible ? 1 : 0) });
  return latest.count;
}
