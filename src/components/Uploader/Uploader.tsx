import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { _UploadInternal, type UploaderProps } from './UploadInternal';
import { UploadPreview } from './UploadPreview';
import { UploadPreviewText } from './UploadPreviewText';
import { UploadWrapper } from './UploadWrapper';
import { useUploadTypeSelect } from './useUploadTypeSelect';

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
