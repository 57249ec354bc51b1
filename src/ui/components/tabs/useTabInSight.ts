import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ScrollView } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { stripTarget } from '../tabBar/tabMotion';

/** Brings the chosen tab into the middle of a strip that may be wider than the screen: at first, and at each choice. */
export function useTabInSight(chosen: string | number | undefined) {
  const strip = useRef<ScrollView>(null);
  const tabs = useRef(new Map<string | number, LayoutRectangle>());
  const width = useRef({ strip: 0, content: 0 });
  const shown = useRef<typeof chosen>(undefined);

  // Each measure may be the last that was missing. Later ones must not undo what the user has scrolled.
  const show = usePersistFn(() => {
    const tab = chosen === undefined ? undefined : tabs.current.get(chosen);
    if (!tab || !width.current.strip || !width.current.content || shown.current === chosen) return;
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
    measureTab: (key: string | number) => (event: LayoutChangeEvent) => {
      tabs.current.set(key, event.nativeEvent.layout);
      show();
    },
  };
}
