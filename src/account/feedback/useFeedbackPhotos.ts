import { stepError } from '@/http/stepError';
import { camera } from '@/platform/camera';
import { useUpload } from '@/shell/media/useUpload';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

const most = 5;

/** Takes photos out of the album for a report that holds `count` already; answers their addresses. */
export const useFeedbackPhotos = () => {
  const { uploadFile } = useUpload();
  const pick = async (count: number) => {
    const { assets = [] } = await camera.launchImageLibrary({
      mediaType: 'photo',
      includeBase64: false,
      selectionLimit: most,
    });
    if (!assets.length) return [];
    if (assets.length + count > most) {
      showToast({ title: '最多只能上传5张图片', icon: 'error', duration: 2000 });
      return [];
    }
    const files = assets.map(({ uri, fileName, type }) => ({ uri, fileName, contentType: type }));
    const urls = (await uploadFile(files))?.map(({ url }) => url) ?? [];
    if (!urls.every(Boolean)) throw new Error('图片上传失败');
    return urls;
  };
  return (count: number) =>
    pick(count).catch((error) => {
      throw stepError('图片选择失败 ', error);
    });
};
