/*
 * Shows the data of a model, collects photos of the actual device and binds it to the shop. The
 * route gives `fnumber`, by which the model is loaded; the slots are built without a device, so
 * they start with no stored photos. The button runs `submit`, which binds, shows a toast and then
 * rebuilds the navigation stack, in that order.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import { Loading } from '@/ui/components/loading/Loading';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { InfoRow } from '../../components/InfoRow';
import { SectionTitle } from '../../components/SectionTitle';
import { whileBusy } from '../../components/whileBusy';
import { useSubmit } from '../../forms/useSubmit';
import { useAuth } from '../../login/useAuth';
import { useParams } from '../../navigation/useRepairNavigation';
import { AssetPicture } from '../AssetPicture';
import { PhotoSlots } from '../photos/PhotoSlots';
import { useDeviceSlots } from '../photos/slots';
import { usePhotoSlotForm } from '../photos/usePhotoSlotForm';
import { useDeviceBind, useErpDeviceDetail } from '../repairDeviceApi';
import { warrantyTexts } from '../warranty';

/** Adds a device of a known model to the shop's register, with photos of it. */
export function DeviceBindScreen() {
  const navigation = useNavigation();
  const { others } = useOwnStack();
  const { fnumber } = useParams<'device-bind'>();
  const shopId = useAuth((state) => state.shopId);
  // `isFetched` turns true after a failed load as well. The page then opens with `model` undefined
  // and its rows without values, and binding still works, as it needs `fnumber` from the route and
  // nothing from the model.
  const { data: model, isFetched } = useErpDeviceDetail({ fnumber });
  const slots = useDeviceSlots();
  const { mutateAsync: bind } = useDeviceBind();
  const form = usePhotoSlotForm();

  const { isBusy, submit } = useSubmit(form, (values) =>
    whileBusy('设备绑定中', async () => {
      // The form's values are keyed by slot name, which are the photo fields of the request.
      // `fnumber` and `shopId` come after the spread, so a form value can't replace them. If this
      // rejects, the toast and the reset are skipped, and the screen stays with its photos.
      await bind({ ...values, fnumber, shopId });
      Toast.success('绑定成功');
      // A notification may have opened another screen over this one.
      const above = others().above.map(({ state: _, ...route }) => route);
      // Back leads home, not to the library.
      const routes = [{ name: 'home' }, { name: 'shop-device' }, ...above];
      // The last route is the one shown. With nothing above there are two routes and index 1, the
      // device list; with one screen above there are three and index 2, so that screen stays in
      // front.
      navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
    }),
  );

  // Photos that were taken stay when a failed model is loaded again.
  if (!isFetched) return <Loading className="flex-1 justify-center" />;
  return (
    <View className="flex-1 bg-panel">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <AssetPicture pic={model?.pic} />
        <View className="rounded-lg bg-white py-2">
          <InfoRow title="设备名称" desc={model?.name} />
          <InfoRow title="供应商" desc={model?.provider} />
          <InfoRow title="品牌" desc={model?.brand} />
          <InfoRow title="型号" desc={model?.model} />
          <InfoRow title="质保周期" desc={warrantyTexts(undefined, model?.warranty).period} />
        </View>
        <View className="rounded-lg bg-white p-4">
          <SectionTitle require={false} title="设备实拍图" />
          <PhotoSlots list={slots} form={form} type="edit" />
        </View>
      </ScrollView>
      <ButtonBar>
        <BarButton title="确定" disabled={isBusy} onPress={submit} />
      </ButtonBar>
    </View>
  );
}
