import type { QueryClient } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { shootScrap } from '@/task/expiry/shootScrap';
import { formatUtc } from '@/task/formatUtc';
import type { ServiceId } from '@/task/types';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { expiryRecords, prepareRecord, withTime } from '../task/expiryRecords';
import type { StrategyCheckItem } from '../task/records';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import { untilRecorded } from '../task/untilRecorded';

/** Takes an expiry time of a product from the user; one in the past is recorded with a photo alone. */
export const enterValidity = async (client: QueryClient, item: StrategyCheckItem) => {
  const { id, baseTaskId } = item;
  const start = new Date().toISOString();
  const answer = await showDatePicker({ title: '请选择时间', mode: 'dateminute', date: start });
  if (!answer.confirm) return;
  // Who confirms without a change means the time that is shown.
  const time = dayjs(answer.date ?? start);
  const isExpired = dayjs().isAfter(time);
  const photo = isExpired ? await shootScrap('该物料已经过期') : undefined;
  if (isExpired && !photo) return;

  const expirationTime = formatUtc(time);
  let imageId: ServiceId | undefined;
  let record: ReturnType<typeof prepareRecord> | undefined;
  const save = async () => {
    if (photo) imageId ??= await uploadPicture(client, photo);
    record ??= prepareRecord([{ id, baseTaskId, expirationTime, ...(imageId && { imageId }) }]);
    await record();
    return { expirationTime, imageId };
  };
  await expiryRecords.attach({ id }, untilRecorded(client, item, save), withTime);
  noticeTaskDetail(TaskDetailNotice.TaskDetailUpdateWorksheet);
};
