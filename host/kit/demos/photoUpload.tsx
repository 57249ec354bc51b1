/*
 * Takes photos with the camera, compresses them, uploads them with a watermark and lists what was
 * stored. The photos go through one at a time, each upload awaited before the next. A file whose
 * upload throws is kept in state, which brings up the retry button for it.
 */
import { useState } from 'react';
import { Image, ScrollView } from 'react-native';
import { useGlobalOssToken } from '@/shell/loaders/useGlobalOssToken';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import type { UploadedFile } from '@/shell/media/types';
import type { UploadFile } from '@/shell/media/uploadFiles';
import { useUpload } from '@/shell/media/useUpload';
import { useAuth } from '@/shell/stores/useAuth';
import { useSolidCheckInfo } from '@/shell/stores/useSolidCheckInfo';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { compressImage } from '@/ui/images/compressImage';
import type { Demo } from '..';

const picker = new ImagePickerModule();
/**
 * Handed to each upload as its watermark data.
 */
const place = { shopId: '1001', latitude: 31.23, longitude: 121.47 };

/** Needs the login that the app has left in this browser. */
function PhotoUpload() {
  useGlobalOssToken();
  const isLoggedIn = useAuth((state) => Boolean(state.user));
  const { uploadFile } = useUpload(true);
  const [stored, setStored] = useState<UploadedFile[]>([]);
  const [failed, setFailed] = useState<UploadFile>();

  // Serves both the camera and the retry button. It clears the earlier failure first, so the retry
  // button goes away while a new attempt runs, and it catches its own errors, so one failed photo
  // does not stop the loop in shoot.
  const upload = async (file: UploadFile) => {
    setFailed(undefined);
    try {
      const files = await uploadFile([file], { watermark: place, canRetry: true });
      // Adds to the latest list, not to the one seen when shoot began; with several photos in one
      // run, a stale list would drop the earlier ones.
      setStored((known) => [...known, ...(files ?? [])]);
    } catch {
      setFailed(file);
    }
  };

  const shoot = async () => {
    // Written before the camera opens, because the openCamera call below asks for the solid colour
    // check.
    useSolidCheckInfo.getState().updateState({ threshold: 0.13, blockPureColorSwitch: true });
    const answer = await picker.openCamera({ noBase64: true, checkSolidColor: true });
    // An answer without data gives an empty list, and nothing is uploaded.
    for (const photo of answer?.data?.image.data ?? []) {
      const { tempFilePath } = await compressImage({ src: photo.uri, quality: 60 });
      // The uri comes after the spread so that the compressed file wins over the original. A retry
      // then sends this same compressed file.
      await upload({ ...photo, uri: tempFilePath });
    }
  };

  // Stands below the hooks, as they must run in the same order on every draw.
  if (!isLoggedIn) return <Text className="p-6">请先在应用中登录</Text>;
  return (
    <ScrollView contentContainerClassName="gap-3 p-6">
      <Button onPress={shoot}>
        <Text>拍照上传</Text>
      </Button>
      {failed && (
        <Button onPress={() => upload(failed)}>
          <Text>重试</Text>
        </Button>
      )}
      <Text>{`已上传 ${stored.length} 张`}</Text>
      {stored.map(({ id, url }) => (
        <Image key={id} source={{ uri: url }} className="h-48 rounded-lg bg-black/5" resizeMode="contain" />
      ))}
    </ScrollView>
  );
}

export const demo: Demo = { title: '拍照上传', draw: () => <PhotoUpload /> };
