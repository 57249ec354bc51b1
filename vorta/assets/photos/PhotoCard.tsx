/*
 * Lets the user look at the photos of an asset, change them and save them. `usePhotoEditing` owns
 * the form, the mode and the saving; the card and the button bar are given these and only switch
 * the mode or submit. A change of mode in either direction sets the form back to the stored
 * photos, which is how cancelling discards changes. A save that succeeds reports to the caller and
 * returns to viewing.
 */
import { useEffect, useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { SubmitButtonContainer } from '@/ui/components/button/SubmitButtonContainer';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import useDebounce from '@/ui/hooks/useDebounce';
import { useInsets } from '@/ui/hooks/useInsets';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { SectionTitle } from '../../components/SectionTitle';
import { whileBusy } from '../../components/whileBusy';
import { submitForm } from '../../repair/useRepairFormHandlers';
import { PhotoSlots } from './PhotoSlots';
import { type PhotoSlot, type SlotValues, storedValues } from './slots';
import { type PhotoSlotForm, usePhotoSlotForm } from './usePhotoSlotForm';

interface PhotoEditing {
  slots: readonly PhotoSlot[];
  /** What the user reads while the photos are sent, and after. */
  busyText: string;
  doneText: string;
  save: (values: SlotValues) => Promise<unknown>;
  onSaved: () => void;
}

/** The photos of an asset in its detail: seen at first, changed after a press. */
export const usePhotoEditing = ({ slots, busyText, doneText, save, onSaved }: PhotoEditing) => {
  const form = usePhotoSlotForm();
  const [mode, setMode] = useState<'view' | 'edit'>('view');
  const { isBusy, run } = useRunOnce();
  // The effect below depends on the photos as text, since `slots` may be a new array in each
  // render. Parsing that text also gives the form an object of its own, apart from `slots`.
  const { reset } = form;
  // A reload that brings the same photos leaves alone what the user has changed.
  const shown = JSON.stringify(storedValues(slots));
  // biome-ignore lint/correctness/useExhaustiveDependencies: leaving the mode discards what was changed in it.
  useEffect(() => reset(JSON.parse(shown)), [shown, mode]);

  // Presses less than 200 ms apart count as one. While a save is under way, `isBusy` disables the
  // button.
  const submit = useDebounce(
    (values: SlotValues) =>
      run(async () => {
        // Checked after the delay, so the uploads count as they stand when the save begins, not at
        // the press. If they are not ready, nothing is sent and the mode stays.
        if (!form.isReady()) return;
        await whileBusy(busyText, async () => {
          // If this rejects, the steps below are skipped: no success text, no call to `onSaved`,
          // and the user stays in edit mode with the photos still in the form.
          await save(values);
          Toast.success(doneText);
          onSaved();
          setMode('view');
        });
      }),
    200,
    { maxWait: 99999 },
  );
  return { form, mode, setMode, isBusy, submit };
};

interface PhotoCardProps {
  slots: readonly PhotoSlot[];
  form: PhotoSlotForm;
  mode: 'view' | 'edit';
  setMode: (mode: 'view' | 'edit') => void;
}

export const PhotoCard = ({ slots, form, mode, setMode }: PhotoCardProps) => {
  const isEdited = mode === 'edit';
  // Slots are compared by content. An equal list in a new array gives the same text, so the
  // earlier array is passed on.
  const key = JSON.stringify(slots);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same photos keep their tiles.
  const list = useMemo(() => slots, [key]);
  // The mode is also the key of the slots, so switching it mounts them anew and drops the state
  // they held in the other mode.
  return (
    <View className="rounded-lg bg-white p-4">
      <SectionTitle
        require={false}
        title="实拍图"
        right={
          <Pressable
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => setMode(isEdited ? 'view' : 'edit')}
          >
            <Text className="text-sm text-primary">{isEdited ? '退出编辑' : '编辑'}</Text>
          </Pressable>
        }
      />
      <PhotoSlots key={mode} list={list} form={form} type={mode} />
    </View>
  );
};

/** The buttons while photos are changed. */
export const EditBar = ({ form, isBusy, submit, setMode }: ReturnType<typeof usePhotoEditing>) => {
  // The buttons stay 8 above the inset: an inset of 34 gives a padding of 42.
  const { bottom } = useInsets();
  return (
    <SubmitButtonContainer className="flex-row gap-3" style={{ paddingBottom: bottom + 8 }}>
      <Button variant="outline" className="flex-1 rounded-full" onPress={() => setMode('view')}>
        <Text>取消</Text>
      </Button>
      <Button className="flex-1 rounded-full" disabled={isBusy} onPress={() => submitForm(form, submit)}>
        {isBusy ? <Circular size={20} colorClassName="stroke-white" /> : <Text>保存</Text>}
      </Button>
    </SubmitButtonContainer>
  );
};
