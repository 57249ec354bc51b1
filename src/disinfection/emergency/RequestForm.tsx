/*
 * Draws the form for a new emergency request, while its state, checks and sending live in
 * useDisinfectionService. Shop, company and explanation go there as partial updates through
 * change, a pressed situation goes by its name, and files go through their own callback. The role
 * decides the shape: brand staff picks a shop and a company, others see their own shop as fixed
 * text. The form itself turns away only files that are too large; the submit button just calls the
 * service.
 */
import { uniq } from 'es-toolkit';
import { ScrollView, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { Uploader } from '@/components/Uploader';
import type { UploadItem, UploadSource } from '@/components/Uploader/types';
import { useAuth } from '@/shell/stores/useAuth';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { ChoiceRow } from './ChoiceRow';
import { CompanyField } from './CompanyField';
import { ShopField } from './ShopField';
import { SituationTick } from './SituationTick';
import { useDisinfectionService } from './useDisinfectionService';
import { useSituations } from './useSituations';

const sources: UploadSource[] = ['cropCameraPhoto', 'cropCameraVideo', 'cropPicker'];
/**
 * 50 × 1024 × 1024 is 52,428,800 bytes. The toast below names the same limit in words, so the two
 * have to change together.
 */
const maxSize = 50 * 1024 * 1024;

/**
 * A file of exactly the limit passes, and one byte more is refused with a toast. A size that is
 * not given counts as 0 and passes too.
 */
const isSmallEnough = ({ size = 0 }: UploadItem) => {
  if (size <= maxSize) return true;
  showToast({ title: '文件大小不超过50M，请重新上传', icon: 'none' });
  return false;
};

interface SituationsProps {
  chosen: string[];
  onPress: (situation: string) => void;
}

/**
 * Keeps no ticks of its own: `chosen` comes from the form, and a press only reports the name.
 */
function Situations({ chosen, onPress }: SituationsProps) {
  const { data, isLoading, isLoadingError, isFetching, refetch } = useSituations();
  if (isLoading) return <Loading className="h-32 justify-center" />;
  // Only a load that has never succeeded replaces the ticks with the failure; a failed refetch
  // leaves them in place.
  if (isLoadingError) {
    return <LoadFailure reason="阳性情况加载失败" isLoading={isFetching} onReload={refetch} />;
  }
  // The name serves as React key as well as label, so one that is configured twice is drawn once.
  return uniq(data?.value ?? []).map((situation) => (
    <SituationTick
      key={situation}
      situation={situation}
      checked={chosen.includes(situation)}
      onPress={() => onPress(situation)}
    />
  ));
}

/** Asks for an emergency disinfection: brand staff for any of their shops, others for their own. */
export function RequestForm() {
  // The user can be missing from the store, and the creator line then ends after its colon.
  const { nickName } = useAuth((state) => state.user) ?? {};
  // What the fields need is taken out by name; uploading and submitting stay together on
  // `service`. The own shop may still be unknown, in which case its row has no name to show.
  const { isBrandStaff, ownShop, form, change, onChange, startFiles, onFilesChange, ...service } =
    useDisinfectionService();
  // The limits of 140 characters and 10 files stand both in the props and in the Chinese texts
  // beside them, so a change has to touch both. Taps are handled while the keyboard is up, so a
  // situation can be ticked without closing it first.
  return (
    <View className="flex-1 bg-white">
      <ScrollView
        contentContainerClassName="gap-3 p-4"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View className="rounded-lg bg-panel px-3">
          {isBrandStaff ? (
            <ShopField value={form.shopId} onChange={(shopId) => change({ shopId })} />
          ) : (
            <ChoiceRow label="门店" value={ownShop?.shopName} />
          )}
        </View>
        <Text className="text-sm text-hint">{`创建人：${nickName ?? ''}`}</Text>
        <Text className="mt-2 text-base font-bold text-heading">情况说明</Text>
        <Text className="text-sm text-heading">
          <Text className="text-sm text-required">*</Text>
          出现以下哪种阳性情况？（可多选）
        </Text>
        <View>
          <Situations chosen={form.positiveSituations} onPress={onChange} />
        </View>
        <Text className="text-sm text-heading">情况说明</Text>
        <Textarea
          aria-label="情况说明"
          placeholder="更多情况说明，最多140字"
          maxLength={140}
          value={form.positiveSituationExplain ?? ''}
          onChangeText={(positiveSituationExplain) => change({ positiveSituationExplain })}
        />
        <Text className="text-sm text-heading">照片说明（最多10张）</Text>
        <Uploader
          compress
          multiple
          preview
          maxCount={10}
          imagesPerRow={10}
          pickerType={sources}
          cropPickerMediaType="any"
          onBeforeUpload={isSmallEnough}
          uploadAction={service.uploadImage}
          defaultList={startFiles}
          onChange={onFilesChange}
        />
        {isBrandStaff && (
          <View className="rounded-lg bg-panel px-3">
            <CompanyField
              value={form.assignDisinfectionCompanyId}
              onChange={(assignDisinfectionCompanyId) => change({ assignDisinfectionCompanyId })}
            />
          </View>
        )}
      </ScrollView>
      <ScreenFooter>
        <SubmitButton
          className="flex-1"
          title="确定"
          isBusy={service.isBusy}
          isPressed={service.isPressed}
          onPress={service.onSubmitCallback}
        />
      </ScreenFooter>
    </View>
  );
}
