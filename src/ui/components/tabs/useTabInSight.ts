import { sumBy } from 'es-toolkit';
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { stripTarget } from '../tabBar/tabMotion';

type Key = string | number;

/**
 * Brings the chosen tab into the middle of a strip that may be wider than the screen: at first, at each choice, and when
 * other tabs come to stand before it.
 * `keys` are those of all tabs, from left to right.
 */
export function useTabInSight(chosen: Key | undefined, keys: readonly Key[]) {
  const strip = useRef<ScrollView>(null);
  const widths = useRef(new Map<Key, number>());
  const width = useRef({ strip: 0, content: 0 });
  /** The tab that was brought into sight last, after those before it. */
  const shown = useRef<string>(undefined);

  // Each measure may be the last that was missing. Later ones must not undo what the user has scrolled.
  const show = usePersistFn(() => {
    if (chosen === undefined) return;
    const upToChosen = keys.slice(0, keys.indexOf(chosen) + 1);
    const place = upToChosen.join();
    if (shown.current === place) return;
    // A browser tells how wide each tab is, not that those before it have moved it.
    const before = upToChosen.map((key) => widths.current.get(key));
    const own = before.pop();
    if (!own || before.includes(undefined) || !width.current.strip) return;
    const tab = { x: sumBy(before, (each = 0) => each), width: own };
    // The strip tells later than new tabs that it has grown. A browser rounds each width.
    if (tab.x + own > width.current.content + upToChosen.length) return;
    const x = stripTarget(tab, width.current.content, width.current.strip);
    strip.current?.scrollTo({ x, animated: shown.current !== undefined });
    shown.current = place;
  });
  const order = keys.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice is to be shown, or other tabs.
  useEffect(show, [chosen, order, show]);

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
