/*
 * Takes the photo for signing, uploads it at once and shows it until the user confirms, retakes or
 * discards it. The status from the checkout context rules the view: the camera button works only
 * at `UNCHECK`, and a change of status drops the photo. Shooting and confirming share one guard,
 * so neither starts while the other runs.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import type { UploadedFile } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Icon } from '@/ui/components/icon/Icon';
import { Image } from '@/ui/components/image/Image';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useCheckoutContext } from './CheckoutContext';
import { Status } from './checkoutState';

const camera = new ImagePickerModule();

/** Takes a photo on the spot and stores it; answers nothing when the user turns away. */
const useSpotPhoto = () => {
  const { uploadFile } = useUpload();
  return async () => {
    // A rejection goes to `tellShotFailure`. Whatever comes back without assets, as after a
    // cancelled shot, ends at the check below, before any upload.
    const shot = await camera.openCamera({ noBase64: true }).catch(tellShotFailure);
    const assets = shot?.data?.image.data;
    if (!assets?.length) return undefined;
    return (await uploadFile(assets))?.[0];
  };
};

interface CameraButtonProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

const CameraButton = ({ label, disabled, onPress }: CameraButtonProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    className={cn(
      'size-40 items-center justify-center gap-2 rounded-full',
      disabled ? 'bg-disabled' : 'bg-primary active:opacity-80',
    )}
    onPress={onPress}
  >
    <Icon name={disabled ? 'CameraDisabled' : 'camera'} className="size-10 fill-white" />
    <Text className="text-lg font-medium text-white">{label}</Text>
  </Pressable>
);

/** Where the photo is taken with which the user signs; `onConfirm` gets it once the user is content with it. */
export function CheckoutPhotograph({ onConfirm }: { onConfirm: (photo: UploadedFile) => unknown }) {
  // Read instead of `checkoutStatus`, because a reported address may allow signing where the
  // distance alone doesn't.
  const { status, title } = useCheckoutContext();
  const [photo, setPhoto] = useState<UploadedFile>();
  const [shownStatus, setShownStatus] = useState(status);
  const { isBusy, run } = useRunOnce();
  const takePhoto = useSpotPhoto();

  // A photo counts for the place at which it was taken.
  if (status !== shownStatus) {
    // Setting state while rendering makes React render again before it shows anything, so the old
    // photo never appears under the new status; an effect would come too late for that. Storing
    // the status here is also what ends the repetition.
    setShownStatus(status);
    setPhoto(undefined);
  }

  const shoot = () =>
    run(async () => {
      // A retake that yields nothing leaves the earlier photo in place.
      const taken = await takePhoto();
      if (taken) setPhoto(taken);
    });

  // A shot may end after the phone was found elsewhere. The reset above has then already happened
  // and the photo is set after it, so the status is checked here as well; the next change of
  // status drops that photo.
  if (!photo || status === Status.CHECKOUT_FAILED) {
    return (
      <View className="flex-1 items-center justify-center">
        <CameraButton label={`拍照${title}`} disabled={status !== Status.UNCHECK} onPress={shoot} />
      </View>
    );
  }
  return (
    <View className="flex-1 gap-4 px-3">
      <View className="flex-1 items-center justify-center overflow-hidden rounded-xl bg-black">
        <Image source={{ uri: photo.url }} className="size-full" resizeMode="contain" />
        <Pressable
          role="button"
          disabled={isBusy}
          className="absolute bottom-4 size-20 items-center justify-center rounded-full bg-black/60 active:opacity-60"
          onPress={shoot}
        >
          <Icon name="camera" className="size-6 fill-white" />
          <Text className="text-sm text-white">重拍</Text>
        </Pressable>
      </View>
      <View className="flex-row gap-3">
        <Button variant="outline" className="flex-1" disabled={isBusy} onPress={() => setPhoto(undefined)}>
          <Text>取消</Text>
        </Button>
        <SubmitButton
          className="flex-1"
          title="确定"
          isBusy={isBusy}
          onPress={() => run(async () => onConfirm(photo))}
        />
      </View>
    </View>
  );
}
