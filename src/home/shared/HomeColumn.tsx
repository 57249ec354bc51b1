import { type PropsWithChildren, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** How long a press may still be meant for what stood there before. */
const reaction = 300;

/** Whether something has just moved. */
const useStirred = () => {
  const [isStirred, setStirred] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const stir = useCallback(() => {
    clearTimeout(timer.current);
    setStirred(true);
    timer.current = setTimeout(() => setStirred(false), reaction);
  }, []);
  return { isStirred, stir };
};

/**
 * The blocks of a home. Each comes and goes with its own answers: what the user looks at keeps its place, and
 * what has moved all the same takes no press for a moment.
 */
export function HomeColumn({
  contentContainerClassName,
  children,
}: PropsWithChildren<Pick<ScrollViewProps, 'contentContainerClassName'>>) {
  const { isStirred, stir } = useStirred();
  return (
    <ScrollView
      className="flex-1"
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      onContentSizeChange={stir}
      contentContainerClassName={contentContainerClassName}
      contentContainerStyle={{ pointerEvents: isStirred ? 'none' : 'auto' }}
    >
      {children}
    </ScrollView>
  );
}
