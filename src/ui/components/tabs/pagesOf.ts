import type { ReactNode } from 'react';

/** The children as pages; an empty child keeps its place. */
export const pagesOf = (children: ReactNode): ReactNode[] => [children].flat(2);
