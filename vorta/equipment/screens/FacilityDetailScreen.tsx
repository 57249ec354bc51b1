/*
 * Shows one facility with its warranty dates and lets its photos be changed. The detail query
 * feeds the rows and, through `facilitySlots`, the photo editing, whose state `PhotoCard` and
 * `EditBar` share. A save goes through `useFacilityPic`, and a reload through the query's own
 * `refresh`. Outside of editing there is no bottom bar, as a facility can't be unbound here.
 */
import { ScrollView, View } from 'react-native';
import { Cell } from '@/ui/components/cell/Cell';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { useHeaderRightButton } from '../../components/useHeaderRightButton';
import { currentRecord } from '../../http/currentRecord';
import { useParams } from '../../navigation/useRepairNavigation';
import { AssetPicture } from '../AssetPicture';
import { openChangeRecords } from '../openChangeRecords';
import { EditBar, PhotoCard, usePhotoEditing } from '../photos/PhotoCard';
import { facilitySlots } from '../photos/slots';
import { useShopMaterialRecord } from '../repairDeviceApi';
import { useFacilityDetail, useFacilityPic } from '../repairFacilityApi';
import { warrantyTexts } from '../warranty';

export function FacilityDetailScreen() {
  const { id } = useParams<'facility-detail'>();
  const query = useFacilityDetail({ id });
  // The type is needed beside the id, because devices and facilities use the same record query.
  const { data: records } = useShopMaterialRecord({ materialId: id, materialType: 'FACILITY' });
  const { mutateAsync: changePhotos } = useFacilityPic();
  useHeaderRightButton({ title: '修改记录', onPress: () => openChangeRecords({ list: records }) });

  // The slots are built again on each render from the current data, so a finished reload reaches
  // the editing without further steps.
  const editing = usePhotoEditing({
    slots: facilitySlots(query.data),
    isOutdated: query.isError,
    reload: query.refresh,
    busyText: '设施实拍图更新中',
    doneText: '设施实拍图更新成功',
    // `facilityId` follows the spread, so the id of this route wins over a form value of that
    // name.
    save: (values) => changePhotos({ ...values, facilityId: id }),
  });
  const isEdited = editing.mode === 'edit';

  // What is being changed stays through a reload.
  if (query.loading && !isEdited) return <Loading className="flex-1 justify-center" />;
  // Placed after the early return, which shows the loading sign in place of the rows; a hook added
  // to this screen has to go above that return.
  const facility = currentRecord(query);
  const { start, period, end } = warrantyTexts(facility.completeTime, facility.warranty);
  return (
    <View className="flex-1 bg-panel">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <AssetPicture pic={facility.pic} inWarranty={facility.inWarranty} />
        <View className="rounded-lg bg-white py-2">
          <Cell size="small" title="设施名称" desc={facility.name} />
          <Cell size="small" title="设施编码" desc={facility.fnumber} />
          <Cell size="small" title="质保生效时间" desc={start} />
          <Separator />
          <Cell size="small" title="质保周期" desc={period} />
          <Cell size="small" title="质保到期时间" desc={end} />
        </View>
        <PhotoCard {...editing} />
      </ScrollView>
      {isEdited && <EditBar {...editing} />}
    </View>
  );
}
