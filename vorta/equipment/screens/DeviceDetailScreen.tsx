/*
 * Shows one device of the shop, lets its photos be changed and lets it be unbound. The detail
 * query feeds both the rows and the photo slots, and `usePhotoEditing` holds the state that
 * `PhotoCard` and `EditBar` share. Its mode decides which bar is at the bottom: the one for
 * editing or the one with the unbind button, so the two actions aren't offered together. Unbinding
 * asks first, then sends the request and leaves the screen.
 */
import { ScrollView, View } from 'react-native';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { InfoRow } from '../../components/InfoRow';
import { useHeaderRightButton } from '../../components/useHeaderRightButton';
import { whileBusy } from '../../components/whileBusy';
import { currentRecord } from '../../http/currentRecord';
import { useParams } from '../../navigation/useRepairNavigation';
import { AssetPicture } from '../AssetPicture';
import { openChangeRecords } from '../openChangeRecords';
import { EditBar, PhotoCard, usePhotoEditing } from '../photos/PhotoCard';
import { useDeviceSlots } from '../photos/slots';
import {
  useDeviceDetail,
  useDeviceDetailAgain,
  useDevicePic,
  useDeviceUnBind,
  useShopMaterialRecord,
} from '../repairDeviceApi';
import { warrantyTexts } from '../warranty';

export function DeviceDetailScreen() {
  const { leave } = useOwnStack();
  const { id } = useParams<'device-detail'>();
  const query = useDeviceDetail({ id });
  const { data: records } = useShopMaterialRecord({ materialId: id, materialType: 'DEVICE' });
  const { mutateAsync: changePhotos } = useDevicePic();
  const { mutateAsync: unbind } = useDeviceUnBind();
  // The run spans the question as well as the request, so the button is disabled from the press
  // until the user has declined or the unbinding has ended.
  const { isBusy, run } = useRunOnce();
  // Hands over whatever records are loaded at the time of the press, which can be `undefined`.
  useHeaderRightButton({ title: '修改记录', onPress: () => openChangeRecords({ list: records }) });

  const editing = usePhotoEditing({
    slots: useDeviceSlots(query.data),
    isOutdated: query.isError,
    reload: useDeviceDetailAgain({ id }),
    busyText: '设备实拍图更新中',
    doneText: '设备实拍图更新成功',
    // The values carry the photo fields by slot name; `deviceId` is set after the spread, so it is
    // the id of this route in any case.
    save: (values) => changePhotos({ ...values, deviceId: id }),
  });
  const isEdited = editing.mode === 'edit';

  const askToUnbind = async () => {
    const answer = await AlertDialog.Dialog({
      title: '警告',
      description: '解绑后，该设备将从门店\n设备库中移除',
    });
    // Any answer other than 'confirm' counts as a no, and nothing is sent.
    if (answer !== 'confirm') return;
    await whileBusy('设备解绑中', async () => {
      // The order matters: if this rejects, neither the success toast nor `leave` runs, and the
      // device stays on screen.
      await unbind({ id });
      Toast.success('解绑成功');
      leave();
    });
  };

  // What is being changed stays through a reload.
  if (query.isFetching && !isEdited) return <Loading className="flex-1 justify-center" />;
  // Stands below the loading check, so the first load doesn't get here. Hooks have to stay above
  // that early return, since React needs the same hooks in the same order on each render.
  const device = currentRecord(query);
  const { start, period, end } = warrantyTexts(device.activeTime, device.warranty);
  return (
    <View className="flex-1 bg-panel">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <AssetPicture pic={device.pic} inWarranty={device.inWarranty} />
        <View className="rounded-lg bg-white py-2">
          <InfoRow title="质保生效日期" desc={start} />
          <Separator />
          <InfoRow title="设备名称" desc={device.name} />
          <InfoRow title="供应商" desc={device.provider} />
          <InfoRow title="SN码" desc={device.snCode} />
          <InfoRow title="型号" desc={device.model} />
          <Separator />
          <InfoRow title="质保周期" desc={period} />
          <InfoRow title="质保状态" desc={device.inWarranty ? '保内' : '保外'} />
          <InfoRow title="质保到期时间" desc={end} />
        </View>
        <PhotoCard {...editing} />
      </ScrollView>
      {isEdited ? (
        <EditBar {...editing} />
      ) : (
        <ButtonBar>
          <BarButton title="解绑" disabled={isBusy} onPress={() => run(askToUnbind)} />
        </ButtonBar>
      )}
    </View>
  );
}
