/*
 * Registers one device of a chosen model for the shop. The route brings the model's number, by
 * which the details are loaded, and the form collects the photos. Confirming goes through
 * `submitForm` to the delayed `submit`, which binds the device, marks the shop's cached data as
 * outdated and replaces the navigation stack with home and the device list on top.
 */
import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { Cell } from '@/ui/components/cell/Cell';
import { Loading } from '@/ui/components/loading/Loading';
import { Toast } from '@/ui/components/toast/Toast';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { SectionTitle } from '../../components/SectionTitle';
import { whileBusy } from '../../components/whileBusy';
import { useAuth } from '../../login/useAuth';
import type { RepairParams } from '../../navigation/params';
import { submitForm } from '../../repair/useRepairFormHandlers';
import { AssetPicture } from '../AssetPicture';
import { PhotoSlots } from '../photos/PhotoSlots';
import { deviceSlots, type SlotValues } from '../photos/slots';
import { usePhotoSlotForm } from '../photos/usePhotoSlotForm';
import { useDeviceBind, useErpDeviceDetail, useQueryDic } from '../repairDeviceApi';
import { warrantyTexts } from '../warranty';

/** Adds a device of a known model to the shop's register, with photos of it. */
export function DeviceBindScreen() {
  const navigation = useNavigation();
  // The library passes a whole model as parameters, but only its number is read here; the details
  // are loaded by it.
  const { fnumber } = useRoute<RouteProp<RepairParams, 'device-bind'>>().params;
  const client = useQueryClient();
  const shopId = useAuth((state) => state.shopId);
  // `isFetched` turns true after the first attempt, even a failed one. The form then opens without
  // a model and shows "-" for its facts.
  const { data: model, isFetched } = useErpDeviceDetail({ fnumber });
  const { data: isMainRequired } = useQueryDic({ code: 'DEVICE_MAIN_PIC_REQUIRED' });
  const { mutateAsync: bind } = useDeviceBind();
  const form = usePhotoSlotForm();
  const { isBusy, run } = useRunOnce();

  // Two quick presses must not bind two devices: those within 200 ms count as one, and `isBusy`
  // disables the button during the binding.
  const submit = useDebounce(
    (values: SlotValues) =>
      run(async () => {
        // Without this check the device could be bound while its photos are still being uploaded.
        if (!form.isReady()) return;
        await whileBusy('设备绑定中', async () => {
          // Number and shop come after the photo values, so a slot of the same name could not
          // replace them. If the binding fails, the steps below are skipped and the user stays
          // here with the photos.
          await bind({ ...values, fnumber, shopId });
          Toast.success('绑定成功');
          // Keys match by their beginning, so the queries of these two kinds are reached whatever
          // shop or filter follows in the key. The reload is not awaited, and the user moves on at
          // once.
          for (const key of ['shop_home_data', 'device_list'])
            void client.invalidateQueries({ queryKey: [key] });
          // Back leads home, not to the library.
          navigation.dispatch(
            CommonActions.reset({ index: 1, routes: [{ name: 'home' }, { name: 'shop-device' }] }),
          );
        });
      }),
    200,
    { maxWait: 99999 },
  );

  // Photos that were taken stay when a failed model is loaded again.
  if (!isFetched) return <Loading className="flex-1 justify-center" />;
  // Empty texts show "-" just as missing ones do.
  return (
    <View className="flex-1 bg-panel">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <AssetPicture pic={model?.pic} />
        <View className="rounded-lg bg-white py-2">
          <Cell size="small" title="设备名称" desc={model?.name || '-'} />
          <Cell size="small" title="供应商" desc={model?.provider || '-'} />
          <Cell size="small" title="品牌" desc={model?.brand || '-'} />
          <Cell size="small" title="型号" desc={model?.model || '-'} />
          <Cell size="small" title="质保周期" desc={warrantyTexts(undefined, model?.warranty).period} />
        </View>
        <View className="rounded-lg bg-white p-4">
          <SectionTitle require={false} title="设备实拍图" />
          <PhotoSlots list={deviceSlots(isMainRequired)} form={form} type="edit" />
        </View>
      </ScrollView>
      <ButtonBar>
        <BarButton title="确定" disabled={isBusy} onPress={() => submitForm(form, submit)} />
      </ButtonBar>
    </View>
  );
}
