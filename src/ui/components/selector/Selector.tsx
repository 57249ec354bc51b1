import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { Portal } from '../portal/Portal';
import { openSelector } from './openSelector';
import { SelectorComponent, type SelectorProps } from './SelectorComponent';
import { SelectorText } from './SelectorText';

const Component = (props: SelectorProps) => (
  <Portal>
    <SelectorComponent {...props} />
  </Portal>
);

/** Lets the user choose from a tree in a popup. */
export const Selector = attachPropertiesToComponent(openSelector, {
  Component,
  SelectorComponent,
  Text: SelectorText,
});
