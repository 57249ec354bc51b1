import { sumBy } from 'es-toolkit';
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { stripTarget } from '../tabBar/tabMotion';

type Key = string | number;

/**
 * Brings the chosen tab into the middle of a strip that may be wider than the screen: at first, and at each choice.
 * `keys` are those of all tabs, from left to right.
 */
export function useTabInSight(chosen: Key | undefined, keys: readonly Key[]) {
  const strip = useRef<ScrollView>(null);
  const widths = useRef(new Map<Key, number>());
  const width = useRef({ strip: 0, content: 0 });
  const shown = useRef<typeof chosen>(undefined);

  // Each measure may be the last that was missing. Later ones must not undo what the user has scrolled.
  const show = usePersistFn(() => {
    if (chosen === undefined || shown.current === chosen) return;
    // A browser tells how wide each tab is, not that those before it have moved it.
    const upToChosen = keys.slice(0, keys.indexOf(chosen) + 1).map((key) => widths.current.get(key));
    const own = upToChosen.pop();
    if (!own || upToChosen.includes(undefined) || !width.current.strip || !width.current.content) return;
    const tab = { x: sumBy(upToChosen, (each = 0) => each), width: own };
    const x = stripTarget(tab, width.current.content, width.current.strip);
    strip.current?.scrollTo({ x, animated: shown.current !== undefined });
    shown.current = chosen;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice is to be shown.
  useEffect(show, [chosen, show]);

  return {
    stripProps: {
      ref: strip,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        width.current.strip = nativeEvent.layout.width;
        show();
      },
      onContentSizeChange: (content: number) => {
        width.current.content = content;
        show();
      },
    },
    measureTab: (key: Key) => (event: LayoutChangeEvent) => {
      widths.current.set(key, event.nativeEvent.layout.width);
      show();
    },
  };
}
