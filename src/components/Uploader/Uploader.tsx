import { attachPropertiesToComponent } from '@/ui/kitUtils';
import type { CropMediaType, UploadSource } from './types';
import { _UploadInternal, type UploadInternalProps } from './UploadInternal';
import { UploadPreview } from './UploadPreview';
import { UploadPreviewText } from './UploadPreviewText';
import { UploadWrapper } from './UploadWrapper';
import { type CustomAction, useUploadTypeSelect } from './useUploadTypeSelect';

export interface UploaderProps extends Omit<UploadInternalProps, 'ref' | 'onPressAdd'> {
  /** Where files may come from. */
  pickerType?: UploadSource | readonly UploadSource[];
  /** What the album offers. */
  cropPickerMediaType?: CropMediaType;
  customActions?: readonly CustomAction[];
}

/** A grid of files that the user picks, and that are sent at once. */
function UploaderRoot({ pickerType, cropPickerMediaType, customActions, ...props }: UploaderProps) {
  const { uploadInstance, handlePressAdd } = useUploadTypeSelect(
    pickerType,
    cropPickerMediaType,
    customActions,
  );
  return <_UploadInternal {...props} ref={uploadInstance} onPressAdd={handlePressAdd} />;
}

export const Uploader = attachPropertiesToComponent(UploaderRoot, {
  displayName: 'Uploader',
  Preview: UploadPreview,
  PreviewText: UploadPreviewText,
  Wrapper: UploadWrapper,
});
