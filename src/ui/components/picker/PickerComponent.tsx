/*
 * Draws a bottom popup with a wheel view and a toolbar above or below it. It keeps no state:
 * presses and changes go straight to the owner's callbacks, and `loading` both disables the
 * toolbar's texts and is handed to the wheels.
 */
import { View } from 'react-native';
import { useInsets } from '@/ui/hooks/useInsets';
import { PickerView, type PickerViewProps } from '../pickerView/PickerView';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';
import { PickerToolbar } from './PickerToolbar';

export interface PickerSheetProps
  extends PickerViewProps,
    Omit<PopupComponentProps, 'position' | 'round' | 'children'> {
  title?: string;
  /**
   * Null and undefined both give the default text; an empty string stays empty.
   */
  cancelButtonText?: string | null;
  confirmButtonText?: string | null;
  /**
   * Takes any string, but one other than `top` or `bottom` leaves the toolbar out.
   */
  toolbarPosition?: 'top' | 'bottom' | (string & {});
  showToolbar?: boolean;
  onCancel?: () => void;
  onConfirm?: () => void;
}

/** The picker's bottom sheet, for callers that draw it where overlays stand already. */
export function PickerComponent({
  title,
  cancelButtonText,
  confirmButtonText,
  toolbarPosition = 'top',
  showToolbar = true,
  onCancel,
  onConfirm,
  loading = false,
  columns,
  itemHeight,
  visibleItemCount,
  onChange,
  defaultValue,
  ...rest
}: PickerSheetProps) {
  const { bottom } = useInsets();
  // A value that is present, even as nothing, makes the wheel the owner's.
  const { value, ...popup } = rest;
  const control = 'value' in rest ? { value } : {};
  const toolbar = showToolbar && (
    <PickerToolbar
      title={title}
      cancelText={cancelButtonText ?? '取消'}
      confirmText={confirmButtonText ?? '确认'}
      disabled={loading}
      onCancel={onCancel}
      onConfirm={onConfirm}
    />
  );
  // `position` and `round` come after the spread, so nothing in `popup` can change them. The empty
  // view at the end keeps the content above the bottom inset.
  return (
    <PopupComponent {...popup} position="bottom" round>
      {toolbarPosition === 'top' && toolbar}
      <PickerView
        columns={columns}
        defaultValue={defaultValue}
        loading={loading}
        itemHeight={itemHeight}
        visibleItemCount={visibleItemCount}
        onChange={onChange}
        {...control}
      />
      {toolbarPosition === 'bottom' && toolbar}
      <View style={{ height: bottom }} />
    </PopupComponent>
  );
}
