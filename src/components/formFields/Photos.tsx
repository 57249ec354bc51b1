/*
 * Binds the uploader to a form field, whose value is the uploader's list. Each file goes through
 * `upload`, and the record it returns ends up as the entry's `origin`; a throw leaves the entry
 * with the status `error`, from which it can be sent again.
 */
import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import { isVideo } from '@/components/Uploader/files/mediaTypes';
import type { UploadItem, UploadList } from '@/components/Uploader/types';
import type { UploaderProps } from '@/components/Uploader/UploadInternal';
import type { UploadAction } from '@/components/Uploader/useUploadResume';
import { useUpload } from '@/shell/media/useUpload';
import { ErrorText, LabelRow } from './fieldParts';
import { type FieldProps, useField } from './useField';

interface PhotosProps
  extends FieldProps,
    Pick<UploaderProps, 'pickerType' | 'defaultList' | 'customActions' | 'maxCount'> {}

/**
 * Shared between renders, so that an omitted `defaultList` keeps the same identity.
 */
const none: UploadList = [];

/**
 * Goes by position: deleting index 1 of three files keeps the first and the third.
 */
const withoutPlace = (_item: UploadItem, index: number, list: UploadList) =>
  list.filter((_, place) => place !== index);

/** Photos and videos, stored as soon as they are taken. Those still on their way or failed have no `origin`. */
export function Photos({
  label,
  pickerType,
  defaultList = none,
  customActions,
  maxCount,
  ...controller
}: PhotosProps) {
  const { value, onChange, error } = useField(controller);
  const { uploadFile } = useUpload(false, false);

  const upload: UploadAction = async ({ file }) => {
    const [stored] =
      (await uploadFile([{ ...file, fileName: file.name, contentType: file.type }], { canRetry: true })) ??
      [];
    // Neither a missing result nor an empty list may pass as success, since the form would then
    // hold a finished file without an id.
    if (!stored) throw new Error('没有文件记录');
    const { id, name, url, snapshotUrl } = stored;
    return {
      fileId: id,
      filename: name,
      fileUrl: url,
      snapshotUrl,
      type: isVideo(stored) ? 'video' : 'image',
    };
  };

  return (
    <View className="gap-2">
      <LabelRow label={label} rules={controller.rules} />
      <Uploader
        compress
        preview
        uploadAction={upload}
        pickerType={pickerType}
        defaultList={defaultList}
        beforeDelete={withoutPlace}
        list={value}
        onChange={onChange}
        customActions={customActions}
        maxCount={maxCount}
      />
      <ErrorText error={error} />
    </View>
  );
}
