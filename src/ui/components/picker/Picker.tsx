import { useRef } from 'react';
import { attachPropertiesToComponent, type Interceptor } from '@/ui/kitUtils';
import {
  buildOptions,
  buildSelectedValue,
  getDataType,
  type PickerOption,
  type PickerValue,
} from '../pickerView/columns';
import { openInPortal } from '../portal/openInPortal';
import { Portal } from '../portal/Portal';
import { PickerComponent, type PickerSheetProps } from './PickerComponent';
import { useClosingSheet } from './useClosingSheet';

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
export function PickerMethod({ beforeClose, onConfirm, onCancel, onPressOverlay, ...sheet }: PickerOptions) {
  const held = useRef<Selection>(undefined);
  if (!held.current) {
    const { columns, defaultValue = [] } = sheet;
    held.current = buildSelectedValue(
      defaultValue,
      buildOptions(getDataType(columns), columns, defaultValue)[0],
    );
  }
  const handlers = { confirm: onConfirm, cancel: onCancel, overlay: onPressOverlay };
  const { visible, loading, close } = useClosingSheet<PickerAction, Selection>({
    read: () => held.current ?? [[], []],
    beforeClose,
    onClose: (action, ...selection) => handlers[action]?.(...selection),
  });
  return (
    <PickerComponent
      {...sheet}
      visible={visible}
      loading={loading}
      onCancel={() => close('cancel')}
      onConfirm={() => close('confirm')}
      onPressOverlay={() => close('overlay')}
      onRequestClose={() => {
        close('overlay');
        return true;
      }}
      onChange={(...selection) => {
        held.current = selection;
      }}
    />
  );
}

/** Opens the picker and gives the user's choice, or the way it was closed without one. */
function Instance({ onClosed, ...options }: PickerOptions) {
  return openInPortal<PickerResult>(({ resolve, remove }) => {
    const settle =
      (action: PickerAction, handler?: (...selection: Selection) => void) =>
      (...selection: Selection) => {
        handler?.(...selection);
        resolve({ action, values: selection[0], columns: selection[1] });
      };
    return (
      <PickerMethod
        {...options}
        onConfirm={settle('confirm', options.onConfirm)}
        onCancel={settle('cancel', options.onCancel)}
        onPressOverlay={settle('overlay', options.onPressOverlay)}
        onClosed={() => {
          onClosed?.();
          remove();
        }}
      />
    );
  });
}

const Component = (props: PickerSheetProps) => (
  <Portal>
    <PickerComponent {...props} />
  </Portal>
);

export const Picker = attachPropertiesToComponent(Instance, { Component, PickerComponent });
