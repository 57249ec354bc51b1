import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { SectionTitle } from '../../components/SectionTitle';
import { whileBusy } from '../../components/whileBusy';
import { useSubmit } from '../../forms/useSubmit';
import { PhotoSlots } from './PhotoSlots';
import { type PhotoSlot, type SlotValues, storedValues } from './slots';
import { type PhotoSlotForm, usePhotoSlotForm } from './usePhotoSlotForm';

interface PhotoEditing {
  slots: readonly PhotoSlot[];
  /** Whether the slots may lack photos that are stored, as they could not be loaded. */
  isOutdated: boolean;
  reload: () => Promise<{ isSuccess: boolean }>;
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
  const { reset } = form;
  // A reload that brings the same photos leaves alone what the user has changed.
  const stored = JSON.stringify(storedValues(slots));
  // biome-ignore lint/correctness/useExhaustiveDependencies: leaving the mode discards what was changed in it.
  useEffect(() => reset(JSON.parse(stored)), [stored, mode]);

  const { isBusy, submit } = useSubmit(form, (values) =>
    whileBusy(busyText, async () => {
      await save(values);
      Toast.success(doneText);
      setMode('view');
    }),
  );
  const edit = async () => {
    // A save replaces all that is stored, known or not.
    if (!isOutdated || (await reload()).isSuccess) setMode('edit');
  };
  // After a failed reload the photos of before would pass for those that were just saved.
  const shown =
    isOutdated && mode === 'view' ? slots.map((slot) => ({ ...slot, imageUrl: undefined })) : slots;
  return { slots: shown, form, stored, mode, edit, leave: () => setMode('view'), isBusy, submit };
};

interface PhotoCardProps {
  slots: readonly PhotoSlot[];
  form: PhotoSlotForm;
  /** Names the photos that the form began with: the tiles begin anew when it does. */
  stored: string;
  mode: 'view' | 'edit';
  edit: () => void;
  leave: () => void;
}

export const PhotoCard = ({ slots, form, stored, mode, edit, leave }: PhotoCardProps) => {
  const isEdited = mode === 'edit';
  return (
    <View className="rounded-lg bg-white p-4">
      <SectionTitle
        require={false}
        title="实拍图"
        right={
          <Pressable role="button" hitSlop={12} onPress={isEdited ? leave : edit}>
            <Text className="text-sm text-primary">{isEdited ? '退出编辑' : '编辑'}</Text>
          </Pressable>
        }
      />
      <PhotoSlots key={`${mode}${stored}`} list={slots} form={form} type={mode} />
    </View>
  );
};

export const EditBar = ({ isBusy, submit, leave }: ReturnType<typeof usePhotoEditing>) => (
  <ButtonBar>
    <BarButton variant="outline" title="取消" onPress={leave} />
    <BarButton title="保存" disabled={isBusy} isWaiting={isBusy} onPress={submit} />
  </ButtonBar>
);
