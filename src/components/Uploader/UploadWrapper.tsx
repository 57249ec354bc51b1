import type { ReactNode } from 'react';
import { type Insets, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { _UploadInternal, type UploaderProps } from './UploadInternal';
import { useUploadTypeSelect } from './useUploadTypeSelect';

export interface UploadWrapperProps extends UploaderProps {
  /** What the user presses to add files. */
  children?: ReactNode;
  wrapperStyle?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
  activeOpacity?: number;
}

/** Turns any content into a button that picks and sends files, without showing them. */
export function UploadWrapper({
  children,
  wrapperStyle,
  hitSlop,
  activeOpacity = 0.2,
  pickerType,
  cropPickerMediaType,
  customActions,
  ...props
}: UploadWrapperProps) {
  const { uploadInstance, handlePressAdd } = useUploadTypeSelect(
    pickerType,
    cropPickerMediaType,
    customActions,
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={wrapperStyle}
      hitSlop={hitSlop}
      activeOpacity={activeOpacity}
      onPress={() => handlePressAdd()}
    >
      {children}
      <_UploadInternal {...props} ref={uploadInstance} showUi={false} />
    </TouchableOpacity>
  );
}
