import type { PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** The blocks of a home. Each comes and goes with its own answers: what the user looks at keeps its place. */
export const HomeColumn = ({
  contentContainerClassName,
  children,
}: PropsWithChildren<Pick<ScrollViewProps, 'contentContainerClassName'>>) => (
  <ScrollView
    className="flex-1"
    showsVerticalScrollIndicator={false}
    maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
    contentContainerClassName={contentContainerClassName}
  >
    {children}
  </ScrollView>
);
