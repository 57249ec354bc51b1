import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import { ImagePreview } from '@/components/Uploader/preview/ImagePreview';
import { _Preview, type PreviewHandle } from '@/components/Uploader/preview/Preview';
import type { UploadItem } from '@/components/Uploader/types';
import type { FileToSend } from '@/components/Uploader/useUploadResume';
import { useUpload } from '@/shell/media/useUpload';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Image } from '@/ui/components/image/Image';
import { Portal } from '@/ui/components/portal/Portal';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { BrkLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useIsGone } from '@/ui/hooks/useIsGone';

/** The wrapper would count every photo that was ever taken here, up to its most. */
const none: UploadItem[] = [];

const viewers = { image: ImagePreview };

/** A stored photo that fills its frame, to be opened at full size. */
function CertificatesPrev({ address }: { address: string }) {
  const viewer = useRef<PreviewHandle>(null);
  const item: UploadItem = { key: address, status: 'done', previewPath: address, type: 'image' };
  return (
    <>
      <Pressable
        role="button"
        aria-label="查看照片"
        className="size-full active:opacity-80"
        onPress={() => viewer.current?.preview(item)}
      >
        <Image className="size-full" source={{ uri: address }} />
      </Pressable>
      <_Preview ref={viewer} list={[item]} customPreview={viewers} />
    </>
  );
}

interface PhotoSlotProps {
  /** Of the photo. */
  address?: string;
  /** Of the frame. */
  className?: string;
  /** Given the address of a new photo. */
  onChange: (address: string) => void;
  isLocked: boolean;
  /** Drawn while there is no photo. */
  placeholder?: ReactNode;
  extra?: ReactNode;
  ocr?: (originUrl: string) => Promise<unknown>;
}

/** The photo of a certificate. A new one is stored and, where it can be, read before it takes its place. */
export function PhotoSlot({
  address,
  className,
  onChange,
  isLocked,
  placeholder,
  extra,
  ocr,
}: PhotoSlotProps) {
  const navigation = useNavigation();
  const { uploadFile } = useUpload(false, false, true, true);
  const [isReading, setReading] = useState(false);
  const isGone = useIsGone();

  const handleCameraPress = async ({ uri, name, type }: FileToSend) => {
    if (!type.startsWith('image')) {
      Toast.fail('请上传图片');
      throw new Error('请上传图片');
    }
    const file = { uri, fileName: name, contentType: type };
    const [photo] = (await uploadFile([file], { isWanted: () => navigation.isFocused() })) ?? [];
    if (!photo || isGone.current) return;
    setReading(true);
    try {
      await ocr?.(photo.originUrl ?? photo.url);
    } finally {
      setReading(false);
    }
    onChange(photo.url);
  };

  return (
    <View className="gap-2 py-2">
      <View
        className={cn(
          'aspect-[10/7] items-center justify-center overflow-hidden rounded-lg bg-panel',
          className,
        )}
      >
        {address ? <CertificatesPrev address={address} /> : placeholder}
        {!isLocked && (
          <View className="absolute">
            <Uploader.Wrapper
              list={none}
              pickerType={['cameraPhoto', 'cropPicker']}
              cropPickerMediaType="photo"
              multiple={false}
              checkSolidColor
              uploadAction={({ file }) => handleCameraPress(file)}
            >
              <View
                aria-label="拍照"
                className="size-[50px] items-center justify-center rounded-full bg-black/50"
              >
                <Icon name="camera" className="size-7 fill-white" />
              </View>
            </Uploader.Wrapper>
          </View>
        )}
      </View>
      {isReading && (
        // Goes with the screen: who leaves has no use for what the photo says.
        <Portal>
          <BrkLoading title="ocr识别中" mask />
        </Portal>
      )}
      <Text className="text-center text-xs text-muted-foreground">温馨提示：证照仅用于内部管理使用</Text>
      {extra}
    </View>
  );
}
