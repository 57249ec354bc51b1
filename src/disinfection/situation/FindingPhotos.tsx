/*
 * A form field for the photos and videos of a finding. New files come from the camera or from the
 * task's gallery, chosen in a menu, and both ways end in `hold`, which keeps the number within the
 * limit. The menu, the camera and the questions all take time, so what is added or removed is
 * worked out from `held`, the files as they are by then, and not from those of the render that
 * began it.
 */
import { useNavigation } from '@react-navigation/native';
import { delay, differenceBy } from 'es-toolkit';
import { View } from 'react-native';
import { ErrorText, LabelRow } from '@/components/formFields/fieldParts';
import { type FieldProps, useField } from '@/components/formFields/useField';
import { useShopMedia } from '@/components/useShopMedia';
import type { UploadedFile } from '@/shell/media/types';
import { FeedbackMedia } from '@/task/issues/FeedbackMedia';
import { mostFiles } from '@/task/issues/useFeedbackMedia';
import type { ServiceId } from '@/task/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useLatest } from '@/ui/hooks/useLatest';
import type { useRunOnce } from '@/ui/hooks/useRunOnce';

const sources = [
  { name: '拍照', value: 'CAMERA' },
  { name: '视频', value: 'VIDEO' },
  { name: '任务图库', value: 'GALLERY' },
];

/** The files that come from the task's gallery carry its check mark. */
const isFromGallery = (file: UploadedFile & { checked?: boolean }) => !!file.checked;

interface FindingPhotosProps extends FieldProps {
  taskId?: ServiceId;
  shopId?: string;
  /** Takes one file after another; busy while one is on its way. */
  adding: ReturnType<typeof useRunOnce>;
}

export function FindingPhotos({ label, taskId, shopId, adding, ...controller }: FindingPhotosProps) {
  const navigation = useNavigation();
  const { value, onChange, error } = useField(controller);
  const files: UploadedFile[] = value ?? [];
  const held = useLatest(files);
  const { takePhoto, takeVideo } = useShopMedia({ shopId, checkSolidColor: false });

  // A list that is too long is refused as a whole: the field keeps what it had, and no part of the
  // new files is taken. Exactly `mostFiles` is still allowed.
  const hold = (next: UploadedFile[]) => {
    if (next.length > mostFiles) showToast({ title: `最多只能上传${mostFiles}张图片`, icon: 'error' });
    else onChange(next);
  };
  const openGallery = () =>
    navigation.navigate('Gallery', {
      taskId,
      situationItemImages: held.current,
      // The gallery decides on the files it listed; the rest stay unless they carry its mark. With
      // "taken", "unticked" and "kept" held, "unticked", "kept" and "new" listed, and "kept" and
      // "new" chosen, the result is "kept", "new", "taken".
      callback: (chosen, listed) => {
        // Those of a stored finding have lost their mark.
        const others = differenceBy(held.current, listed, ({ id }) => id).filter(
          (file) => !isFromGallery(file),
        );
        hold([...chosen, ...others]);
        navigation.goBack();
      },
    });

  const add = () =>
    adding.run(async () => {
      const { value: source } = await actionSheet({ title: '请选择操作类型', menuItems: sources });
      // The run ends right after the gallery opens, so `adding` is not busy while the user chooses
      // there.
      if (source === 'GALLERY') openGallery();
      if (source !== 'CAMERA' && source !== 'VIDEO') return;
      // The menu has to be gone before the phone shows its camera.
      await delay(100);
      const taken = await (source === 'CAMERA' ? takePhoto() : takeVideo());
      // Taking nothing leaves the field untouched, so it does not count as a change.
      if (taken.length) hold([...held.current, ...taken]);
    });
  const remove = async (id: ServiceId) => {
    const { confirm } = await showModal({ content: '是否删除？' });
    if (confirm) onChange(held.current.filter((file) => file.id !== id));
  };

  return (
    <View className="gap-2">
      <LabelRow label={label} rules={controller.rules} />
      <FeedbackMedia files={files} isLocked={false} onAdd={add} onRemove={remove} />
      <ErrorText error={error} />
    </View>
  );
}
