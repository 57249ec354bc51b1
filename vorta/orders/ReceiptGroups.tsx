import { Fragment, type PropsWithChildren, type ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Cell } from '@/ui/components/cell/Cell';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { CellFiles } from '../components/FileRow';
import { costTypeEnum, DiagnosisEnum, Service, WarrantyEnum } from './orderVocabulary';
import { partText, readReceipt } from './receipt';
import type { OrderReceipt } from './types';

export const Group = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <View className="rounded-lg bg-white py-3">
    {title && <Text className="mb-1 px-3 font-medium">{title}</Text>}
    {children}
  </View>
);

const Row = ({ title, desc }: { title: string; desc?: ReactNode }) => (
  <Cell size="small" title={title} desc={desc} />
);

const Divider = () => <Separator className="mx-3 my-1 w-auto" />;

/** The asset, and the fault as the shop reported it. */
export const ReportedFault = ({ receipt }: { receipt: OrderReceipt }) => {
  const { isDevice } = readReceipt(receipt);
  const { engineerDeviceOrderResp: device, engineerFacilityOrderResp: facility } = receipt;
  const asset = isDevice ? device : facility;
  return (
    <Group>
      <Text className="px-3 py-2 text-sm">{`工单编号：${receipt.code ?? ''}`}</Text>
      <Divider />
      {isDevice ? (
        <>
          <Row title="设备名称" desc={device?.deviceName} />
          <Row title="品牌" desc={device?.deviceBrand} />
          <Row title="型号" desc={device?.deviceModel} />
          <Row title="SN 码" desc={device?.deviceSnCode} />
        </>
      ) : (
        <>
          <Row title="设施名称" desc={facility?.name} />
          <Row title="设施编码" desc={facility?.fnumber} />
        </>
      )}
      <Divider />
      <Row title="故障类别" desc={asset?.repairTypeDesc} />
      <Row title="故障提报" desc={<CellFiles files={asset?.files} />} />
      <Row title="故障描述" desc={asset?.repairDesc || '--'} />
    </Group>
  );
};

/** What the engineer found, and what it costs. */
export const RepairCosts = ({ receipt }: { receipt: OrderReceipt }) => {
  const { warranty = '', isFree } = readReceipt(receipt);
  const { repairInfo, engineerBill, serviceType } = receipt;
  const total = engineerBill?.totalCost ? `${engineerBill.totalCost}元` : '--';
  return (
    <Group title="维修费用">
      <Row title="实际故障归属" desc={DiagnosisEnum[repairInfo?.diagnosisType ?? 0] ?? '--'} />
      <Row title="服务质保" desc={WarrantyEnum[warranty] ?? '--'} />
      <Row title="故障类别" desc={repairInfo?.repairTypeDesc || '--'} />
      <Row title="故障描述" desc={repairInfo?.diagnosisDescription || '--'} />
      <Row
        title="附件"
        desc={repairInfo?.photoFiles?.length ? <CellFiles files={repairInfo.photoFiles} /> : '--'}
      />
      {serviceType === Service.VISITING_REPAIR && (
        <Row title="纸质工单" desc={<CellFiles files={repairInfo?.paperOrderInfoFiles} />} />
      )}
      <Divider />
      <Row
        title="维修总费用"
        desc={
          <View className="flex-row gap-2">
            <Text className={cn('text-sm', isFree && 'line-through')}>{total}</Text>
            {isFree && <Text className="text-sm text-primary">本次维修免费</Text>}
          </View>
        }
      />
      {engineerBill?.engineerBillingList?.map(({ costType = 1, cost = 0 }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place.
        <Row key={index} title={costTypeEnum[costType] ?? ''} desc={`${cost}元`} />
      ))}
      <Row title="费用说明" desc={engineerBill?.totalCostDesc || '--'} />
    </Group>
  );
};

export const SpareParts = ({ parts }: { parts: NonNullable<OrderReceipt['sparePartsList']> }) => (
  <Group title="使用配件">
    {parts.map((part, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place.
      <Fragment key={index}>
        {index > 0 && <Divider />}
        <Row title={`配件${index + 1}`} desc={partText(part)} />
        <Row title="规格" desc={part.deviceModel || '--'} />
        <Row title="单价" desc={`${part.cost ?? 0}元`} />
      </Fragment>
    ))}
  </Group>
);
