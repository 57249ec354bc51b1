import type { QueryClient } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { noop } from 'es-toolkit';
import { ServerError } from '@/http/errors';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { report } from '@/shell/report';
import { submitOnce, submits } from '@/task/answering/submits';
import { shootScrap } from '@/task/expiry/shootScrap';
import { formatUtc } from '@/task/formatUtc';
import { queryValidItem } from '@/task/taskApi/selfTasks';
import { createTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { ServiceId, ValidityDto } from '@/task/types';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { prepareProductTime, productRecords, untilSaved, withProductTime } from './productTimes';

const handleDateChange = async (
  client: QueryClient,
  date: string | undefined,
  { taskItemId: itemId, content: itemName, worksheetItemId }: ValidityDto,
) => {
  const now = dayjs();
  const time = date ? dayjs(date) : now;
  const instant = formatUtc(time);
  const isExpired = now.isAfter(time);
  const photo = isExpired
    ? await shootScrap('该物料已经过期,请进行报废处理', '未拍照，效期没有保存')
    : undefined;
  if (isExpired && !photo) return;

  const record = prepareProductTime(itemId, instant);
  let imageId: ServiceId | undefined;
  const save = async () => {
    if (photo) imageId ??= await uploadPicture(client, photo);
    await record(imageId);
  };
  const saveAndRead = async () => {
    await untilSaved(itemId, save).catch((error) => {
      // The worksheet may take no more times, and has to show so.
      if (error instanceof ServerError) createTaskRefresh(client).updateQueryTaskDetail().catch(noop);
      throw error;
    });
    report({
      type: 'ability',
      page: 'taskDetail',
      abilityButton: '效期:手动补录',
      ext: JSON.stringify({ instant, itemId, itemName, worksheetItemId }),
    });
    const fresh = await queryValidItem(itemId).catch(() => undefined);
    // In place of the word that reading has failed.
    if (!fresh) showToast({ title: '效期已保存', icon: 'none' });
    return fresh;
  };
  await productRecords.attach(
    { id: itemId },
    saveAndRead(),
    (product, fresh) => fresh ?? withProductTime(product, { instant, imageId }),
  );
};

/** Takes an expiry time of a product from the user. Fails when it is not saved in the end, which they know. */
export const enterExpiry = async (client: QueryClient, product: ValidityDto) => {
  // Its card may have been drawn anew since.
  const key = `expiry ${product.taskItemId}`;
  if (submits.getState()[key]) {
    showToast({ title: '上一个效期正在保存', icon: 'none' });
    return;
  }
  await submitOnce(key, async () => {
    const start = new Date().toISOString();
    const answer = await showDatePicker({ title: '请选择时间', mode: 'dateminute', date: start });
    if (answer.confirm) await handleDateChange(client, answer.date, product);
  });
};
