import { useState } from 'react';
import { View } from 'react-native';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { SectionTitle } from '../../components/SectionTitle';
import { whileBusy } from '../../components/whileBusy';
import { useSubmit } from '../../forms/useSubmit';
import { PhotoSlots } from './PhotoSlots';
import type { PhotoSlot, SlotValues } from './slots';
import { type PhotoSlotForm, usePhotoSlotForm } from './usePhotoSlotForm';

interface PhotoEditing {
  slots: readonly PhotoSlot[];
  /** Whether the slots may lack photos that are stored, as they could not be loaded. */
  isOutdated: boolean;
  /** Fails when the stored photos could not be loaded. */
  reload: () => Promise<unknown>;
  /** What the user reads while the photos are sent, and after. */
  busyText: string;
  doneText: string;
  save: (values: SlotValues) => Promise<unknown>;
}

/** The photos of an asset in its detail: seen at first, changed after a press. */
export const usePhotoEditing = (asset: PhotoEditing) => {
  const { slots, isOutdated, reload, busyText, doneText, save } = asset;
  const form = usePhotoSlotForm();
  const [mode, setMode] = useState<'view' | 'edit'>('view');
  const { isBusy: isOpening, run } = useRunOnce();

  const { isBusy, submit } = useSubmit(form, (values) =>
    whileBusy(busyText, async () => {
      await save(values);
      Toast.success(doneText);
      setMode('view');
    }),
  );
  const edit = () =>
    run(async () => {
      // A save replaces all that is stored, also what a colleague has added since the screen opened.
      await reload();
      setMode('edit');
    });
  // After a failed reload the photos of before would pass for those that were just saved.
  const shown =
    isOutdated && mode === 'view' ? slots.map((slot) => ({ ...slot, imageUrl: undefined })) : slots;
  return { slots: shown, form, mode, isOpening, edit, leave: () => setMode('view'), isBusy, submit };
};

interface PhotoCardProps {
  slots: readonly PhotoSlot[];
  form: PhotoSlotForm;
  mode: 'view' | 'edit';
  /** The photos are loaded before they can be changed. */
  isOpening: boolean;
  edit: () => void;
  leave: () => void;
}

export const PhotoCard = ({ slots, form, mode, isOpening, edit, leave }: PhotoCardProps) => {
  const isEdited = mode === 'edit';
  return (
    <View className="rounded-lg bg-white p-4">
      <SectionTitle
        require={false}
        title="实拍图"
        right={
          <TextLink
            role="button"
            hitSlop={12}
            className="py-0"
            title={isEdited ? '退出编辑' : '编辑'}
            isBusy={isOpening}
            onPress={isEdited ? leave : edit}
          />
        }
      />
      <PhotoSlots key={mode} list={slots} form={form} type={mode} />
    </View>
  );
};

export const EditBar = ({ isBusy, submit, leave }: ReturnType<typeof usePhotoEditing>) => (
  <ButtonBar>
    <BarButton variant="outline" title="取消" onPress={leave} />
    <BarButton title="保存" disabled={isBusy} isWaiting={isBusy} onPress={submit} />
  </ButtonBar>
);
