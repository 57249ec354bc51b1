/*
 * Lets the user choose from wheels in a bottom sheet, either by a call that gives a promise or as
 * a component whose owner holds its state. The call draws `PickerMethod` in the portal layer; each
 * change of the wheels goes into a ref, and `useClosingSheet` reads it when a close is asked for.
 * The answer resolves the promise first, and the view is removed later, by the popup's `onClosed`.
 */
import { useRef } from 'react';
import { attachPropertiesToComponent, type Interceptor } from '@/ui/kitUtils';
import { openOverlay } from '../overlay/openOverlay';
import {
  buildOptions,
  buildSelectedValue,
  getDataType,
  type PickerOption,
  type PickerValue,
} from '../pickerView/columns';
import { Portal } from '../portal/Portal';
import { portalLayer } from '../portal/portalLayer';
import { PickerComponent, type PickerSheetProps } from './PickerComponent';
import { type Answering, useClosingSheet } from './useClosingSheet';

export type PickerAction = 'confirm' | 'cancel' | 'overlay';
type Selection = [values: PickerValue[], columns: (PickerOption | undefined)[]];

export interface PickerResult {
  action: PickerAction;
  values: PickerValue[];
  columns: (PickerOption | undefined)[];
}

export interface PickerOptions
  extends Omit<
    PickerSheetProps,
    'visible' | 'loading' | 'onChange' | 'onCancel' | 'onConfirm' | 'onPressOverlay'
  > {
  beforeClose?: Interceptor<[PickerAction, ...Selection]>;
  onConfirm?: (...selection: Selection) => void;
  onCancel?: (...selection: Selection) => void;
  onPressOverlay?: (...selection: Selection) => void;
}

/** The sheet with a state of its own: it holds the selection and asks before it closes. */
export function PickerMethod({
  beforeClose,
  onConfirm,
  onCancel,
  onPressOverlay,
  onAnswer,
  ...sheet
}: PickerOptions & Answering<PickerAction, Selection>) {
  const held = useRef<Selection>(undefined);
  // Built at the first drawing, so that a confirm before any turn of the wheels has a selection to
  // give.
  if (!held.current) {
    const { columns, defaultValue = [] } = sheet;
    held.current = buildSelectedValue(
      defaultValue,
      buildOptions(getDataType(columns), columns, defaultValue)[0],
    );
  }
  const { popup, loading, close } = useClosingSheet<PickerAction, Selection>({
    // Read twice in a close, for `beforeClose` and again once it allows the close, so the answer
    // holds what was chosen by then.
    read: () => held.current ?? [[], []],
    beforeClose,
    handlers: { confirm: onConfirm, cancel: onCancel, overlay: onPressOverlay },
    onAnswer,
  });
  return (
    <PickerComponent
      {...sheet}
      {...popup}
      loading={loading}
      onCancel={() => close('cancel')}
      onConfirm={() => close('confirm')}
      onChange={(...selection) => {
        held.current = selection;
      }}
    />
  );
}

/** Opens the picker and gives the user's choice, or the way it was closed without one. */
const Instance = ({ onClosed, ...options }: PickerOptions) =>
  openOverlay<PickerResult>(portalLayer, {
    onClosed,
    // Runs after every removal. Following a confirm it changes nothing, as the promise has
    // settled; otherwise the caller gets `cancel` with two empty lists, and `onCancel` is not
    // called.
    onDismiss: ({ resolve }) => resolve({ action: 'cancel', values: [], columns: [] }),
    draw: ({ resolve, remove }) => (
      <PickerMethod
        {...options}
        onAnswer={(action, values, columns) => resolve({ action, values, columns })}
        onClosed={remove}
      />
    ),
  });

const Component = (props: PickerSheetProps) => (
  <Portal>
    <PickerComponent {...props} />
  </Portal>
);

export const Picker = attachPropertiesToComponent(Instance, { Component, PickerComponent });
