import type { QueryClient } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { report } from '@/shell/report';
import { untilDone } from '@/shell/untilDone';
import { formatUtc } from '@/task/formatUtc';
import { handleUpdateValidItem, queryValidItem } from '@/task/taskApi/selfTasks';
import { statusMap } from '@/task/vocabulary/selfCheckTables';
import { ExpirationTimeStatus } from '@/task/vocabulary/taskConfigEnums';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { notePending } from '../pendingAnswers';
import type { ExpirationTimeEntry, ServiceId, ValidityDto } from '../types';
import { useSelfStore } from '../useSelfStore';
import { expiryStatus } from './expiryStatus';
import { useRecognizeResult } from './useRecognizeResult';

interface ProductPlace {
  worksheetIndex: number;
  categoryIndex: number;
}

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

/** How the service will call the state of a time. */
const statusOf = (instant: string) => {
  const itemStatus = expiryStatus(Date.parse(instant), useRecognizeResult.getState().closeTimes);
  return Object.values(ExpirationTimeStatus).find((status) => statusMap[status] === itemStatus);
};

/** Shows the product as the service has it now, or else with the time that it has just taken. */
const showSaved = async (itemId: ServiceId, saved: ExpirationTimeEntry, place: ProductPlace) => {
  const { worksheetIndex, categoryIndex } = place;
  const fresh = await queryValidItem(itemId).catch(() => undefined);
  // In place of the word that reading has failed.
  if (!fresh) showToast({ title: '效期已保存', icon: 'none' });
  const { selfTaskDetail, updateValidItem } = useSelfStore.getState();
  const products = selfTaskDetail.worksheets?.[worksheetIndex]?.categories?.[categoryIndex]?.validityDtos;
  const shown = products?.find(({ taskItemId }) => taskItemId === itemId);
  if (!shown) return;
  const entry = { ...saved, status: statusOf(saved.instant) };
  const withEntry = { ...shown, expirationTimes: [...(shown.expirationTimes ?? []), entry] };
  updateValidItem(fresh ?? withEntry, itemId, worksheetIndex, categoryIndex);
};

const handleDateChange = async (
  client: QueryClient,
  date: string | undefined,
  { taskItemId: itemId, content: itemName, worksheetItemId }: ValidityDto,
  place: ProductPlace,
) => {
  const now = dayjs();
  const time = date ? dayjs(date) : now;
  const instant = formatUtc(time);
  const isExpired = now.isAfter(time);
  const photo = isExpired ? await shootScrap() : undefined;
  if (isExpired && !photo) return;

  let imageId: string | undefined;
  const save = async () => {
    if (photo) imageId ??= await uploadPicture(client, photo);
    await handleUpdateValidItem({ instant, itemId, imageId });
  };
  const saveAndShow = async () => {
    await untilDone(save, '效期没有保存，是否重试？');
    report({
      type: 'ability',
      page: 'taskDetail',
      abilityButton: '效期:手动补录',
      ext: JSON.stringify({ instant, itemId, itemName, worksheetItemId }),
    });
    await showSaved(itemId, { instant, imageId }, place);
  };
  await notePending(saveAndShow());
};

/** Products whose time is being entered; their cards may be drawn anew meanwhile. */
const entering = new Set<ServiceId>();

/** Takes an expiry time of a product from the user. Fails when it is not saved in the end, which they know. */
export const enterExpiry = async (client: QueryClient, product: ValidityDto, place: ProductPlace) => {
  const { taskItemId } = product;
  if (entering.has(taskItemId)) {
    showToast({ title: '上一个效期正在保存', icon: 'none' });
    return;
  }
  entering.add(taskItemId);
  try {
    const start = new Date().toISOString();
    const answer = await showDatePicker({ title: '请选择时间', mode: 'dateminute', date: start });
    if (answer.confirm) await handleDateChange(client, answer.date, product, place);
  } finally {
    entering.delete(taskItemId);
  }
};
