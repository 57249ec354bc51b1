/*
 * Draws the cards that the bill screens are put together from: the order with its shop and asset,
 * the engineer's finding, and the change of service. The components keep no state and load
 * nothing; the screens hand them parts of a loaded bill, which may be missing. They mostly pass
 * fields on unchecked, because `InfoRow` puts a "-" in place of a falsy value.
 */
import { View } from 'react-native';
import { Cell } from '@/ui/components/cell/Cell';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { CellFiles } from '../components/FileRow';
import { InfoRow } from '../components/InfoRow';
import { InfoSection } from '../components/InfoSection';
import { OrderType, ServiceEnum } from '../orders/orderVocabulary';
import { AuditResultIcon } from './AuditCard';
import { AuditStatus } from './auditVocabulary';
import type { AuditDetail, DetailBaseInfo, DeviceDetailInfo, OrderChangeInfo } from './types';

/**
 * Takes a single string, so callers build the text with a template literal; text mixed with
 * expressions in JSX would be several children and fail the type.
 */
const Line = ({ children }: { children: string }) => <Text className="px-3 text-sm">{children}</Text>;

interface AuditBaseInfoProps {
  detailBaseInfo?: DetailBaseInfo;
  /**
   * Undefined draws no stamp, just as AUDITING does; the other statuses draw one unless
   * `defaultShowIcon` is false.
   */
  auditStatus?: AuditDetail['auditStatus'];
  /** Names the supplier and the engineer. */
  showTitle?: boolean;
  /** Stamps the card once the bill is decided. */
  defaultShowIcon?: boolean;
}

export const AuditBaseInfo = ({
  detailBaseInfo,
  auditStatus,
  showTitle = false,
  defaultShowIcon = true,
}: AuditBaseInfoProps) => {
  // An empty object stands in for missing info, so the fields below read as undefined instead of
  // throwing: rows then show "-", and the lines keep their label with nothing after it.
  const info = detailBaseInfo ?? {};
  // Anything but Device, a missing type included, is drawn as a facility: one row for `fnumber`
  // instead of the three for brand, model and serial number.
  const isDevice = info.orderType === OrderType.Device;
  // Renames `filename` to the `fileName` that `CellFiles` reads. The row below tests the length
  // first, because an element is truthy even with no files in it and would keep `InfoRow` from
  // showing "-".
  const files = info.shopOrderFiles?.map(({ filename, url }) => ({ fileName: filename, url })) ?? [];
  return (
    <View className="gap-1 rounded-lg bg-white py-3">
      {showTitle && <Text className="px-3 font-medium">{`${info.supplierName ?? ''}【受理】`}</Text>}
      <Line>{`工单编号：${info.shopOrderCode ?? ''}`}</Line>
      {showTitle && <Line>{`工程师：${info.auditSubmitter ?? ''} ${info.auditSubmitterMobile ?? ''}`}</Line>}
      <Line>{`工单创建时间：${info.shopOrderSubmitTime ?? ''}`}</Line>
      <Separator className="my-2" />
      <InfoRow title="门店名称" desc={info.shopName} />
      <InfoRow title="联系人" desc={info.shopContact} />
      <InfoRow title="联系人电话" desc={info.shopContactMobile} />
      <InfoRow title="门店地址" desc={info.address} />
      <Separator className="my-2" />
      <InfoRow title={isDevice ? '设备名称' : '设施名称'} desc={info.deviceName} />
      {isDevice ? (
        <>
          <InfoRow title="品牌" desc={info.brandName} />
          <InfoRow title="型号" desc={info.model} />
          <InfoRow title="SN码" desc={info.sn} />
        </>
      ) : (
        <InfoRow title="设施编码" desc={info.fnumber} />
      )}
      <InfoRow title="服务类型" desc={info.serviceTypeName} />
      <Separator className="my-2" />
      <Cell
        size="small"
        title="故障现象"
        desc={info.shopOrderRepairTypes?.map(({ repairTypeName }) => repairTypeName).join(',')}
      />
      <InfoRow title="故障说明" desc={info.shopOrderRepairTypeDesc} />
      <InfoRow title="故障提报" desc={files.length > 0 && <CellFiles files={files} align="flex-start" />} />
      {defaultShowIcon && auditStatus !== undefined && auditStatus !== AuditStatus.AUDITING && (
        <AuditResultIcon auditStatus={auditStatus} />
      )}
    </View>
  );
};

/** What the engineer of an estimate found. */
export const AppraisalInfo = ({ deviceDetailInfo }: { deviceDetailInfo?: DeviceDetailInfo }) => {
  // The cost below is tested by its type, not its truth: 0 is a real estimate and shows as "0元",
  // while a missing cost gives false and so "-".
  const info = deviceDetailInfo ?? {};
  return (
    <InfoSection title="鉴定信息">
      <View className="rounded-lg bg-white py-2">
        <InfoRow title="故障类别" desc={info.diagnosisCategory} />
        <InfoRow title="故障说明" desc={info.diagnosisDescription} />
        <InfoRow title="维修方案" desc={info.repairPlan} />
        <InfoRow title="预估费用" desc={typeof info.totalCost === 'number' && `${info.totalCost}元`} />
        <InfoRow title="费用说明" desc={info.costDetail} />
      </View>
    </InfoSection>
  );
};

/** Why the shop is to repair the asset itself. */
export const ServiceChangeInfo = ({ data }: { data?: OrderChangeInfo }) => (
  <InfoSection title="服务变更">
    <View className="rounded-lg bg-white py-2">
      <InfoRow title="服务类型" desc={ServiceEnum.SHOP_SELF_REPAIR} />
      <InfoRow title="变更说明" desc={data?.changeReason} />
      <InfoRow title="备注" desc={data?.changeRemark} />
    </View>
  </InfoSection>
);
