/*
 * Gathers the panel, the full page and their parts under one export. `Popup` and `Popup.Page` go
 * through a portal, while `PopupComponent` and `PageComponent` are the same panels drawn where
 * they are declared, for callers that need no portal of their own.
 */
import { memo } from 'react';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { Portal } from '../portal/Portal';
import { KeyboardShim } from './KeyboardShim';
import { PopupComponent, type PopupComponentProps } from './PopupComponent';
import { PopupHeader } from './PopupHeader';
import { PopupPage, type PopupPageProps } from './PopupPage';

const PopupInPortal = memo(function Popup(props: PopupComponentProps) {
  return (
    <Portal>
      <PopupComponent {...props} />
    </Portal>
  );
});

const PageInPortal = (props: PopupPageProps) => (
  <Portal>
    <PopupPage {...props} />
  </Portal>
);

/** A panel above the screen that declares it; its owner holds `visible`. */
export const Popup = attachPropertiesToComponent(PopupInPortal, {
  PopupComponent,
  Page: PageInPortal,
  PageComponent: PopupPage,
  Header: PopupHeader,
  KeyboardShim,
});
