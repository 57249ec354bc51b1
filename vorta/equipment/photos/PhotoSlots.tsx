/*
 * Draws the numbered photo places of an asset, either to look at or to change. In editing, each
 * place has its own uploader, which starts from the stored photo and writes the finished upload
 * into the form under the place's name. The form object is shared by all places and also handles
 * the uploads themselves. Which sample tips are open is kept here, as it decides how the rows
 * overlap.
 */
import { Fragment, useEffect, useState } from 'react';
import { Controller } from 'react-hook-form';
import { View } from 'react-native';
import type { UploadList, UploadSource } from '@/components/Uploader/types';
import { Uploader } from '@/components/Uploader/Uploader';
import { Icon } from '@/ui/components/icon/Icon';
import { VortaImage } from '@/ui/components/image/Image';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { SampleTip } from './SampleTip';
import { type PhotoSlot, storedPhoto } from './slots';
import type { PhotoSlotForm } from './usePhotoSlotForm';

const sources: readonly UploadSource[] = ['cropCameraPhoto', 'cropPicker'];

/**
 * Gives the uploader a stored photo as if it had just been uploaded. The URL serves as key and
 * file id as well, and a place without a photo starts with an empty list.
 */
const storedList = ({ imageUrl, fileName }: PhotoSlot): UploadList =>
  imageUrl
    ? [
        {
          key: imageUrl,
          filepath: imageUrl,
          previewPath: imageUrl,
          name: fileName,
          status: 'done',
          origin: { fileId: imageUrl, filename: fileName, fileUrl: imageUrl },
        },
      ]
    : [];

interface SlotProps {
  slot: PhotoSlot;
  form: PhotoSlotForm;
}

/**
 * The uploader receives the stored photo as a default only. Another stored photo therefore needs a
 * new instance, which the key given by `PhotoSlots` brings about.
 */
const EditedPhoto = ({ slot, form }: SlotProps) => {
  const { name, required, imageId } = slot;
  const isGone = useIsGone();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another stored photo comes with another tile.
  useEffect(() => form.begin(name, storedPhoto(slot)), []);
  // A place that is not required yields a falsy value here, which means no rule; otherwise the
  // message itself switches the rule on.
  return (
    <Controller
      control={form.control}
      name={name}
      rules={{ required: required?.value && required.message }}
      render={({ field: { onChange } }) => (
        <Uploader
          maxCount={1}
          imagesPerRow={1}
          preview
          compress
          cropPickerMediaType="photo"
          pickerType={sources}
          defaultList={storedList(slot)}
          uploadAction={form.uploadImage}
          onBeforeUpload={form.handleBeforeUpload}
          onChange={(list) => {
            // A photo that was given up while it was on its way still arrives.
            if (isGone.current) return;
            // The form hears of the whole list, including uploads that are still running or have
            // failed, while the field's value below takes finished ones only.
            form.noteUploads(name, list);
            const done = list.find((item) => item?.status === 'done')?.origin;
            // With no finished photo the value becomes undefined, so a required place fails its
            // check after a removal. A new photo keeps the id of its place: with `imageId` 7, the
            // replacement is sent as 7 with the new name and URL.
            onChange(done && { id: imageId, fileName: done.filename, url: done.fileUrl });
          }}
        />
      )}
    />
  );
};

const ShownPhoto = ({ slot: { imageUrl } }: { slot: PhotoSlot }) =>
  imageUrl ? (
    <VortaImage preview source={imageUrl} radius="media" className="size-14" />
  ) : (
    <Text className="text-sm text-muted-foreground">--</Text>
  );

interface PhotoSlotsProps {
  list: readonly PhotoSlot[];
  form: PhotoSlotForm;
  type: 'view' | 'edit';
}

export function PhotoSlots({ list, form, type }: PhotoSlotsProps) {
  // Names of the places whose tip is open. Each change first drops the name and then adds it again
  // if open, so none is held twice: from a and b, opening a gives b, a, and closing it gives b.
  const [open, setOpen] = useState<readonly string[]>([]);
  const isEdited = type === 'edit';
  // `name` is both the row's key and the form field, so it must be unique in the list. The key of
  // an edited photo is made with `JSON.stringify` because an object used as a key would become the
  // same text for every photo, and a newly loaded one would not replace the tile.
  return (
    <View>
      {list.map((slot, index) => {
        const { name, title, required, isShowTooltip, tooltipDesc, tooltipImage } = slot;
        return (
          <Fragment key={name}>
            {index > 0 && <Separator />}
            {/* The bubble of an open tip covers its own row and those below. */}
            <View
              className="flex-row items-center justify-between gap-3 py-3"
              style={{ zIndex: open.includes(name) ? 1 : 0 }}
            >
              <View className="z-10 flex-row items-center gap-1">
                {isEdited && required?.value && <Icon name="vorta-require" />}
                <Text className="text-sm">{`${index + 1}、${title}`}</Text>
                {isEdited && isShowTooltip && (
                  <SampleTip
                    desc={tooltipDesc}
                    source={tooltipImage}
                    onChange={(isOpen) =>
                      setOpen((names) => [
                        ...names.filter((other) => other !== name),
                        ...(isOpen ? [name] : []),
                      ])
                    }
                  />
                )}
              </View>
              {isEdited ? (
                <View className="w-16">
                  {/* A load that brings another photo leaves alone what was taken for the other places. */}
                  <EditedPhoto key={JSON.stringify(storedPhoto(slot))} slot={slot} form={form} />
                </View>
              ) : (
                <ShownPhoto slot={slot} />
              )}
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}
