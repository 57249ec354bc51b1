import { useEffect } from 'react';
import { isUnanswered } from '@/http/errors';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useStayPageTime } from '@/ui/hooks/useStayPageTime';
import { whileBusy } from '../components/whileBusy';
import { allContacts, useContractList } from '../contacts/contactApi';
import { useShopContactStore } from '../contacts/useShopContactStore';
import { useDeviceWarrantyType, useQueryDic } from '../equipment/repairDeviceApi';
import {
  type DeviceDetail,
  type FacilityDetail,
  type RepairInfo,
  type RepairRequest,
  type RepairTag,
  WarrantyQueryType,
} from '../equipment/types';
import { useSubmit } from '../forms/useSubmit';
import { useUploadForm } from '../forms/useUploadForm';
import { http } from '../http/HTTPClient';
import type { Id, RepairFile } from '../http/types';
import { useAuth } from '../login/useAuth';
import type { RepairParams } from '../navigation/params';
import { OrderType, Warranty } from '../orders/orderVocabulary';
import { useEventLog } from './useEventLog';

interface RepairFormValues {
  repairTypes: RepairTag[];
  repairDesc?: string;
  files: RepairFile[];
  priority?: string;
  serviceType?: string;
  contractInfo?: { shopContact?: string; shopContactMobile?: string; shopContactId: Id };
}

interface Repair {
  id: Id;
  kind: OrderType;
  info: { data?: RepairInfo; isLoading: boolean };
  /** The device or facility; empty when it could not be loaded. */
  asset?: DeviceDetail | FacilityDetail;
  /** Files the request, and gives the new order's id. */
  add: (request: RepairRequest) => Promise<Id>;
}

export const useRepairForm = ({ id, kind, info, asset, add }: Repair) => {
  const { replace } = useOwnStack<RepairParams>();
  const shopId = useAuth((state) => state.shopId);
  const assetType = kind === OrderType.Device ? WarrantyQueryType.DEVICE : WarrantyQueryType.FACILITY;
  const { data: warrantyInfo } = useDeviceWarrantyType({ assetId: id, type: assetType });
  // Asked for with the rest, before there is a form to draw.
  const priorities = useQueryDic({ code: 'SHOP_ORDER_PRIORITY' });
  const services = useQueryDic({ code: 'SHOP_ORDER_SERVICE_TYPE' });
  const { data: contacts } = useContractList(allContacts(shopId));
  const { shopContactInfo, setShopContactInfo } = useShopContactStore();
  const { mutateAsync: log } = useEventLog();
  const stay = useStayPageTime();
  const form = useUploadForm<RepairFormValues>({ defaultValues: { repairTypes: [], files: [] } });
  const { setValue } = form;

  const selectContract = contacts?.records?.find((contact) => contact.id === shopContactInfo?.id);
  useEffect(() => {
    setValue(
      'contractInfo',
      selectContract && {
        shopContact: selectContract.shopContact,
        shopContactMobile: selectContract.shopContactMobile,
        shopContactId: selectContract.id,
      },
    );
  }, [selectContract, setValue]);
  useEffect(() => () => setShopContactInfo(undefined), [setShopContactInfo]);

  const send = async ({ contractInfo, ...values }: RepairFormValues) => {
    const request = {
      ...values,
      ...contractInfo,
      shopId,
      title: asset?.name,
      pic: asset?.pic,
      warrantyType: warrantyInfo?.warrantyType,
    };
    try {
      await whileBusy('', async () => {
        const orderId = await add(request);
        // The order stands, whatever becomes of the log.
        log({
          duration: stay.stayTime.current,
          platform: 'APP',
          event: 'ADD_SHOP_ORDER',
          eventValue: orderId,
        }).catch(() => {});
        replace('device-repair-result', { orderId, type: kind });
      });
    } catch (error) {
      if (!isUnanswered(error)) return http.report(error);
      // The next press finds it; who begins anew would make a second order.
      await AlertDialog.Dialog({
        title: '提示',
        description: '未收到答复，工单可能已提交，请先到“我的工单”查看',
        showCancel: false,
      });
    }
  };
  const { isBusy, submit } = useSubmit(form, send);
  return {
    ...form,
    repairTypes: form.watch('repairTypes'),
    loading: info.isLoading,
    repairDetail: info.data,
    asset: { ...asset, type: assetType, inWarranty: warrantyInfo?.warrantyType === Warranty.InWarranty },
    priorities,
    services,
    selectContract,
    isBusy,
    submit,
  };
};
