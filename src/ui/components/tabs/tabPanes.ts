import { Children, Fragment, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

export interface TabPaneProps {
  /** The label of the pane's tab. */
  tab?: string;
  /** The content is built only from the first time the pane is active. */
  lazyRender?: boolean;
  children?: ReactNode;
}

export interface TabPaneEntry extends TabPaneProps {
  key: string;
}

/** The panes among the children, those in groups included; what a condition leaves out counts for nothing. */
export function tabPanes(children: ReactNode): TabPaneEntry[] {
  const panes: TabPaneEntry[] = [];
  Children.forEach(children, (child) => {
    if (!isValidElement<PropsWithChildren<TabPaneProps>>(child)) return;
    if (child.type === Fragment) panes.push(...tabPanes(child.props.children));
    else panes.push({ ...child.props, key: child.key ?? String(panes.length) });
  });
  return panes;
}
