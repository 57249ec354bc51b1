import { type FieldValues, type Path, useController } from 'react-hook-form';
import type { UploadList, UploadSource } from '@/components/Uploader/types';
import { Uploader } from '@/components/Uploader/Uploader';
import type { RepairFile } from '../http/types';
import { useRepairFormHandlers } from './useRepairFormHandlers';
import type { UploadForm } from './useUploadForm';

interface AttachmentFieldProps<Values extends FieldValues> {
  form: UploadForm<Values>;
  name: Path<Values>;
  /** Why the form cannot be sent without a file; without it files are optional. */
  required?: string;
}

const sources: readonly UploadSource[] = ['cropCameraPhoto', 'cropCameraVideo', 'cropPicker'];

const storedFiles = (list: UploadList): RepairFile[] =>
  list.flatMap((item) =>
    item?.status === 'done' && item.origin?.fileUrl
      ? [{ url: item.origin.fileUrl, fileName: item.origin.filename }]
      : [],
  );

/** Up to five photos and videos of a form; only those that are stored count as its value. */
export function AttachmentField<Values extends FieldValues>({
  form,
  name,
  required,
}: AttachmentFieldProps<Values>) {
  const { field } = useController({ control: form.control, name, rules: { required } });
  const { handleUploadFile, handleBeforeUpload } = useRepairFormHandlers();
  return (
    <Uploader
      maxCount={5}
      imagesPerRow={5}
      preview
      compress
      cropPickerMediaType="any"
      pickerType={sources}
      uploadAction={handleUploadFile}
      onBeforeUpload={handleBeforeUpload}
      onChange={(list) => {
        form.noteUploads(name, list);
        field.onChange(storedFiles(list));
      }}
    />
  );
}
