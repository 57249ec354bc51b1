/*
 * Makes `Selector` a function that opens the popup and returns a promise, with the declared
 * variants and the text field attached to it.
 */
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { Portal } from '../portal/Portal';
import { SelectorComponent, type SelectorProps } from './SelectorComponent';
import { SelectorInstance } from './SelectorInstance';
import { SelectorText } from './SelectorText';

/**
 * Draws in the portal layer, whereas `SelectorComponent` stays in place.
 */
const Component = (props: SelectorProps) => (
  <Portal>
    <SelectorComponent {...props} />
  </Portal>
);

/** Lets the user choose from a tree in a popup. */
export const Selector = attachPropertiesToComponent(SelectorInstance, {
  Component,
  SelectorComponent,
  Text: SelectorText,
});
