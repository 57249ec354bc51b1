import { Loading } from '@/ui/components/loading/Loading';
import { DeviceInfo } from '../../equipment/DeviceInfo';
import { useDeviceRepairAdd, useRepairInfo } from '../../equipment/repairDeviceApi';
import { WarrantyQueryType } from '../../equipment/types';
import { useAuth } from '../../login/useAuth';
import { useParams } from '../../navigation/useRepairNavigation';
import { OrderType, Warranty } from '../../orders/orderVocabulary';
import { RepairForm } from '../RepairForm';
import { useRepairForm } from '../useRepairForm';

const useDeviceRepairForm = () => {
  const { id, fnumber } = useParams<'device-repair'>();
  const shopId = useAuth((state) => state.shopId);
  const { data: repairDetail, isLoading: loading } = useRepairInfo({ id, fnumber, shopId });
  const { mutateAsync: add } = useDeviceRepairAdd();
  const { name, pic } = repairDetail?.deviceDetail ?? {};
  const form = useRepairForm({
    id,
    kind: OrderType.Device,
    title: name,
    pic,
    add: (request) => add({ ...request, deviceId: id }),
  });
  return { form, loading, repairDetail };
};

export function DeviceRepairScreen() {
  const { form, loading, repairDetail } = useDeviceRepairForm();
  if (loading) return <Loading className="flex-1 justify-center" />;
  const { pic, name, model, brand, snCode } = repairDetail?.deviceDetail ?? {};
  return (
    <RepairForm
      form={form}
      info={repairDetail}
      attachmentHint="建议添加设备主图和铭牌图，提高报修的准确性"
      asset={
        <DeviceInfo
          type={WarrantyQueryType.DEVICE}
          {...{ pic, name, model, brand, snCode }}
          inWarranty={form.warrantyInfo?.warrantyType === Warranty.InWarranty}
        />
      }
    />
  );
}
