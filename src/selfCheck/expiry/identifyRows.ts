import dayjs from 'dayjs';
import type { ServiceId, ValidityDto } from '@/task/types';
import {
  detailBackColor,
  detailLabelColor,
  detailLabelText,
  radioButtons,
  statusMap,
} from '@/task/vocabulary/selfCheckTables';
import type { RecognizedProduct } from './useRecognizeResult';

/** An expiry time of a product: one that is recorded, or one that the scanner has just read. */
export interface IdentifyRow {
  /** ISO text of a recorded time, milliseconds of a scanned one. */
  expireDate?: string | number;
  itemStatus?: string;
  success?: boolean | string;
  imageId?: ServiceId;
  imageUrl?: string;
}

/** The expiry times of a product, the recorded ones first; `recognized` are those in `productMap`. */
export const identifyRows = (
  { expirationTimes }: ValidityDto,
  recognized: RecognizedProduct[] = [],
): IdentifyRow[] => [
  ...(expirationTimes ?? []).map(({ instant, status = '', imageId, imageUrl }) => ({
    expireDate: instant,
    itemStatus: statusMap[status] ?? '',
    success: true,
    imageId,
    imageUrl,
  })),
  ...recognized,
];

/** The word beside a product's name: why it has no expiry time, or that it still needs one. */
export const productChip = ({ status }: ValidityDto, rows: IdentifyRow[]) => {
  const reason = radioButtons.find(({ id }) => id === status);
  if (reason) return reason.label;
  return rows.length && rows.every(({ expireDate }) => expireDate) ? undefined : '待识别';
};

const iconOf = ({ success, itemStatus }: IdentifyRow) => {
  if (success && itemStatus === 'NORMAL') return 'complete';
  return success && itemStatus === 'OUTDATED' ? 'dqp-error' : 'dqp-warn';
};

/** How a row is drawn. A picture shows that an expired product was thrown away; fresh ones may have one too. */
export const rowLook = (row: IdentifyRow) => {
  const { expireDate, itemStatus = '', imageId } = row;
  const isHandled = !!imageId && itemStatus === 'OUTDATED';
  return {
    icon: isHandled ? undefined : iconOf(row),
    label: isHandled ? '已过期且已处理' : detailLabelText[itemStatus],
    color: detailLabelColor[isHandled ? 'NORMAL' : itemStatus],
    backgroundColor: detailBackColor[itemStatus],
    time: expireDate ? dayjs(expireDate).format('YYYY/MM/DD HH:mm') : '请核对识别结果',
  };
};
