import { passLoginEnd } from '@/http/errors';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

const picker = new ImagePickerModule();

/** Takes a photo of an expired product that is thrown away; none when the user turns away, who is told `cancelled`. */
export const shootScrap = async (content: string, cancelled?: string) => {
  await showModal({ title: '提示', content, confirmText: '去拍照处理', showCancel: false });
  try {
    const answer = await picker.openCamera({ noBase64: true, cameraType: 'back', checkSolidColor: false });
    const photo = answer?.data?.image.data[0];
    // Without an answer the user has been told why.
    if (answer && !photo && cancelled) showToast({ title: cancelled, icon: 'none' });
    return photo;
  } catch (error) {
    passLoginEnd(error);
    showToast({ title: '拍照失败，效期没有保存', icon: 'none' });
    return undefined;
  }
};
