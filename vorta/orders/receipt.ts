import { Diagnosis, OrderType, Warranty } from './orderVocabulary';
import type { OrderReceipt, SparePart } from './types';

/** Which kind of asset a receipt is about, and what the repair costs the shop. */
export const readReceipt = (receipt: OrderReceipt) => {
  const { engineerDeviceOrderResp: device, engineerFacilityOrderResp: facility, repairInfo } = receipt;
  const warranty = facility?.warrantyType || device?.warrantyType;
  return {
    isDevice: receipt.orderType === OrderType.Device,
    warranty,
    isFree:
      (warranty === Warranty.InWarranty || warranty === Warranty.ServiceWarranty) &&
      repairInfo?.diagnosisType === Diagnosis.Natural,
  };
};

export const partText = ({ productName = '', quantity = 0, unit }: SparePart) =>
  `${productName}x${quantity > 0 ? quantity : ''}${unit ?? ''}`;
