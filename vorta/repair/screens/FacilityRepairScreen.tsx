import { Loading } from '@/ui/components/loading/Loading';
import { DeviceInfo } from '../../equipment/DeviceInfo';
import { useFacilityRepairAdd, useFacilityRepairInfo } from '../../equipment/repairFacilityApi';
import { WarrantyQueryType } from '../../equipment/types';
import { useAuth } from '../../login/useAuth';
import { useParams } from '../../navigation/useRepairNavigation';
import { OrderType, Warranty } from '../../orders/orderVocabulary';
import { RepairForm } from '../RepairForm';
import { useRepairForm } from '../useRepairForm';

const useFacilityRepairForm = () => {
  const { id, fnumber } = useParams<'facility-repair'>();
  const shopId = useAuth((state) => state.shopId);
  const { data: repairDetail, isLoading: loading } = useFacilityRepairInfo({ id, fnumber, shopId });
  const { mutateAsync: add } = useFacilityRepairAdd();
  const { name, pic } = repairDetail?.facilityDetail ?? {};
  const form = useRepairForm({
    id,
    kind: OrderType.Facility,
    title: name,
    pic,
    add: (request) => add({ ...request, facilityId: id }),
  });
  return { form, loading, repairDetail };
};

export function FacilityRepairScreen() {
  const { form, loading, repairDetail } = useFacilityRepairForm();
  if (loading) return <Loading className="flex-1 justify-center" />;
  const { pic, name, fnumber } = repairDetail?.facilityDetail ?? {};
  return (
    <RepairForm
      form={form}
      info={repairDetail}
      attachmentHint="建议添加设施主图，提高报修的准确性"
      asset={
        <DeviceInfo
          type={WarrantyQueryType.FACILITY}
          {...{ pic, name, fnumber }}
          inWarranty={form.warrantyInfo?.warrantyType === Warranty.InWarranty}
        />
      }
    />
  );
}
