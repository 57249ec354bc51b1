import dayjs from 'dayjs';
import { useEffect } from 'react';
import type { CameraAsset } from '@/platform/camera/types';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { failUpload } from '@/shell/media/uploadFiles';
import { useUpload } from '@/shell/media/useUpload';
import { report } from '@/shell/report';
import { giveUp } from '@/shell/stepError';
import { untilDone } from '@/shell/untilDone';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { showModal } from '@/ui/components/modal/showModal';
import { hideLoading, showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useLatest } from '@/ui/hooks/useLatest';
import { formatUtc } from '../formatUtc';
import type { ExpirationTimeEntry, ServiceId, ValidityDto } from '../selfCheck/types';
import { useSelfStore } from '../selfCheck/useSelfStore';
import { handleUpdateValidItem, queryValidItem } from '../taskApi/selfTasks';

const picker = new ImagePickerModule();

/** Takes a photo of an expired product that is thrown away; none when the user turns away. */
const shootScrap = async () => {
  await showModal({
    title: '提示',
    content: '该物料已经过期,请进行报废处理',
    confirmText: '去拍照处理',
    showCancel: false,
  });
  try {
    const answer = await picker.openCamera({ noBase64: true, cameraType: 'back', checkSolidColor: false });
    const photo = answer?.data?.image.data[0];
    // Without an answer the user has been told why.
    if (answer && !photo) showToast({ title: '未拍照，效期没有保存', icon: 'none' });
    return photo;
  } catch {
    showToast({ title: '拍照失败，效期没有保存', icon: 'none' });
    return undefined;
  }
};

/** Whether it succeeded in the end. */
const persist = (work: () => Promise<unknown>) =>
  untilDone(work, '效期没有保存，是否重试？').then(
    () => true,
    () => false,
  );

interface ManualEntryProps {
  product: ValidityDto;
  worksheetIndex: number;
  categoryIndex: number;
  onEnd: () => void;
}

/**
 * Draws nothing and takes an expiry time from the user. Only a card that wants one has it, since storing photos is
 * much to set up for each product of a long worksheet.
 */
export function ManualEntry({ product, worksheetIndex, categoryIndex, onEnd }: ManualEntryProps) {
  const { uploadFile } = useUpload();
  const latest = useLatest(product);

  const storeScrap = async (photo: CameraAsset) => {
    const [stored] = (await uploadFile([photo]).catch(failUpload)) ?? [];
    hideLoading();
    return stored?.id;
  };

  /** The product as the service has it now, or else with the time that it has just taken. */
  const readBack = async (entry: ExpirationTimeEntry) => {
    const fresh = await queryValidItem(product.taskItemId).catch(() => undefined);
    if (fresh) return fresh;
    // In place of the word that reading has failed.
    showToast({ title: '效期已保存', icon: 'none' });
    return { ...latest.current, expirationTimes: [...(latest.current.expirationTimes ?? []), entry] };
  };

  const handleDateChange = async (date: string | undefined, itemId: ServiceId) => {
    const now = dayjs();
    const time = date ? dayjs(date) : now;
    const instant = formatUtc(time);
    const isExpired = now.isAfter(time);
    const photo = isExpired ? await shootScrap() : undefined;
    if (isExpired && !photo) return;

    let imageId: string | undefined;
    const isSaved = await persist(async () => {
      if (photo) imageId ??= await storeScrap(photo);
      await handleUpdateValidItem({ instant, itemId, imageId });
    });
    if (!isSaved) return;

    const { content: itemName, worksheetItemId } = product;
    report({
      type: 'ability',
      page: 'taskDetail',
      abilityButton: '效期:手动补录',
      ext: JSON.stringify({ instant, itemId, itemName, worksheetItemId }),
    });
    const saved = await readBack({ instant, status: isExpired ? 'PAST_DUE' : undefined, imageId });
    useSelfStore.getState().updateValidItem(saved, itemId, worksheetIndex, categoryIndex);
  };

  const enter = async () => {
    const { confirm, date } = await showDatePicker({
      title: '请选择时间',
      mode: 'dateminute',
      date: new Date().toISOString(),
    });
    if (confirm) await handleDateChange(date, product.taskItemId);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one entry each time it is drawn.
  useEffect(() => {
    enter().catch(giveUp).finally(onEnd);
  }, []);
  return null;
}
