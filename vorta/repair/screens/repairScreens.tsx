import { useDeviceRepairAdd, useRepairInfo } from '../../equipment/repairDeviceApi';
import { useFacilityRepairAdd, useFacilityRepairInfo } from '../../equipment/repairFacilityApi';
import { useAuth } from '../../login/useAuth';
import { useParams } from '../../navigation/useRepairNavigation';
import { OrderType } from '../../orders/orderVocabulary';
import { RepairForm } from '../RepairForm';
import { useRepairForm } from '../useRepairForm';

const useDeviceRepairForm = () => {
  const { id, fnumber } = useParams<'device-repair'>();
  const shopId = useAuth((state) => state.shopId);
  const info = useRepairInfo({ id, fnumber, shopId });
  const { mutateAsync: add } = useDeviceRepairAdd();
  return useRepairForm({
    id,
    kind: OrderType.Device,
    info,
    asset: info.data?.deviceDetail,
    add: (request) => add({ ...request, deviceId: id }),
  });
};

export const DeviceRepairScreen = () => (
  <RepairForm form={useDeviceRepairForm()} attachmentHint="建议添加设备主图和铭牌图，提高报修的准确性" />
);

const useFacilityRepairForm = () => {
  const { id, fnumber } = useParams<'facility-repair'>();
  const shopId = useAuth((state) => state.shopId);
  const info = useFacilityRepairInfo({ id, fnumber, shopId });
  const { mutateAsync: add } = useFacilityRepairAdd();
  return useRepairForm({
    id,
    kind: OrderType.Facility,
    info,
    asset: info.data?.facilityDetail,
    add: (request) => add({ ...request, facilityId: id }),
  });
};

export const FacilityRepairScreen = () => (
  <RepairForm form={useFacilityRepairForm()} attachmentHint="建议添加设施主图，提高报修的准确性" />
);
