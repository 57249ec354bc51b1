import dayjs from 'dayjs';
import type { ExpirationTimeStatus } from '@/task/vocabulary/taskConfigEnums';
import type { ValidityDetail } from '../task/records';

export const ValidityStatusCN: Record<ExpirationTimeStatus, string> = {
  VALID: '效期正常',
  TODAY_PAST_DUE: '今日过期',
  PAST_DUE: '已过期',
};

/** The names of their icons. */
export const ValidityStatusNode: Record<ExpirationTimeStatus, string> = {
  VALID: 'complete',
  TODAY_PAST_DUE: 'dqp-warn',
  PAST_DUE: 'dqp-error',
};

const grounds: Record<ExpirationTimeStatus, string> = {
  VALID: '#F5F5F5',
  TODAY_PAST_DUE: '#FFF8EF',
  PAST_DUE: '#FEF2F2',
};

const colors: Record<ExpirationTimeStatus, string> = {
  VALID: '#3DB86D',
  TODAY_PAST_DUE: '#FBA238',
  PAST_DUE: '#EA0000',
};

/**
 * How a recorded expiry time is drawn. A photo shows that an expired product was thrown away; fresh ones may have one
 * too, from the scanner.
 */
export const validityLook = ({ expirationTime, status, imageId, imageUrl }: ValidityDetail) => {
  const isExpired = status === 'PAST_DUE';
  const isHandled = isExpired && !!imageId;
  const look = isExpired && (imageId || imageUrl) ? 'VALID' : status;
  return {
    icon: isHandled ? ValidityStatusNode.VALID : status && ValidityStatusNode[status],
    label: isHandled ? '已过期且已处理' : status && ValidityStatusCN[status],
    color: look ? colors[look] : '#000',
    backgroundColor: status && grounds[status],
    time: expirationTime ? dayjs(expirationTime).format('YYYY/MM/DD HH:mm') : '请核对识别结果',
  };
};
