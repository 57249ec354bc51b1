import { View } from 'react-native';
import { Cell } from '@/ui/components/cell/Cell';
import { Separator } from '@/ui/components/separator/Separator';
import { CellFiles } from '../components/FileRow';
import { InfoRow } from '../components/InfoRow';
import { DeviceInfo } from '../equipment/DeviceInfo';
import { WarrantyQueryType } from '../equipment/types';
import { PriorityTag } from './DetailTag';
import { OrderType, OrderTypeEnum, ServiceEnum, Warranty } from './orderVocabulary';
import type { ShopOrder } from './types';

const Asset = ({ order: { type, device, facility } }: { order: Partial<ShopOrder> }) =>
  type === OrderType.Device ? (
    <DeviceInfo
      type={WarrantyQueryType.DEVICE}
      pic={device?.devicePic}
      name={device?.deviceName}
      model={device?.deviceModel}
      brand={device?.deviceBrand}
      snCode={device?.deviceSnCode}
      inWarranty={device?.warrantyType === Warranty.InWarranty}
    />
  ) : (
    <DeviceInfo
      type={WarrantyQueryType.FACILITY}
      pic={facility?.pic}
      name={facility?.name}
      fnumber={facility?.fnumber}
      inWarranty={facility?.warrantyType === Warranty.InWarranty}
    />
  );

/** What was asked for in an order. */
export const OrderInfoCard = ({ order }: { order: Partial<ShopOrder> }) => {
  const { type, serviceType = '', repairTypes, repairDesc, files, code, createTime } = order;
  const faults = repairTypes?.map(({ repairTypeName }) => repairTypeName).join('、');
  return (
    <View className="rounded-lg bg-white px-1 py-4">
      <View className="px-3">
        <Asset order={order} />
        <Separator className="mt-3 mb-1" />
      </View>
      <Cell size="small" title="工单类型" desc={type && OrderTypeEnum[type]} />
      <Cell size="small" title="服务类型" desc={ServiceEnum[serviceType]} />
      <Cell size="small" title="故障类型" desc={faults} />
      <InfoRow title="故障描述" desc={repairDesc} />
      <InfoRow title="故障附件" desc={!!files?.length && <CellFiles files={files} />} />
      <Cell size="small" title="服务单号" desc={code} />
      <InfoRow title="申请时间" desc={createTime} />
      <Separator className="mx-3 my-1 w-auto" />
      <Cell
        size="small"
        title="紧急程度"
        desc={<PriorityTag priority={order.priority} name={order.priorityName} />}
      />
    </View>
  );
};
