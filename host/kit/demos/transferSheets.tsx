/*
 * Exercises the popups for picking a person and for giving a reason when a task is handed over.
 * Two are opened through refs and two through a visible flag. Both person popups write the same
 * person, and both reason popups use the same confirm, which records the text and returns the
 * promise of a simulated request.
 */
import { delay } from 'es-toolkit';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { Person } from '@/transfer/people/PersonList';
import { PersonnelFilter } from '@/transfer/people/PersonnelFilter';
import type { PopupSheetHandle } from '@/transfer/people/PopupSheet';
import { TransferPersonSelectPopup } from '@/transfer/people/TransferPersonSelectPopup';
import { TaskTransferReason } from '@/transfer/reason/TaskTransferReason';
import { TransferReasonPopup } from '@/transfer/reason/TransferReasonPopup';
import { Button } from '@/ui/components/button/Button';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The surname cycles by index and the second character changes every five entries: index 8 gives
 * 刘强8 with phone 13800011008. Indexes divisible by 7, including 0, have no phone.
 */
const people: Person[] = Array.from({ length: 500 }, (_, index) => ({
  userId: index,
  nickName: `${'王李张刘陈'[index % 5]}${'芳强敏洋晨'[Math.floor(index / 5) % 5]}${index}`,
  phone: index % 7 ? `1380001${1000 + index}` : undefined,
}));

/** The service takes a reason that speaks of a fault, and refuses any other. */
const send = async (reason: string) => {
  // The wait gives the popups a pending period to show before the answer arrives.
  await delay(600);
  if (!reason.includes('故障')) throw new Error('驳回');
};

function Sheets() {
  // These two handles open their popups with onOpen, so no visibility is stored here for them. The
  // optional calls cover the time before the popups have mounted.
  const chooser = useRef<PopupSheetHandle>(null);
  const reason = useRef<PopupHandle>(null);
  // One value for both flag-driven popups means that at most one of them is visible; undefined
  // closes either.
  const [open, setOpen] = useState<'person' | 'reason'>();
  const [person, setPerson] = useState<Person>();
  const [told, setTold] = useState('');
  const close = () => setOpen(undefined);
  // The text is recorded before sending, so a refused reason is shown as well. Returning the
  // promise lets the calling popup see the refusal. When initValue is undefined, JSON.stringify
  // leaves it out and just the text is printed.
  const confirm = (text: string, initValue?: unknown) => {
    setTold(JSON.stringify({ text, initValue }));
    return send(text);
  };
  return (
    <View className="flex-1">
      <View className="gap-3 p-4">
        <Button variant="outline" onPress={() => chooser.current?.onOpen()}>
          <Text>选择人员</Text>
        </Button>
        <Button variant="outline" onPress={() => setOpen('person')}>
          <Text>选择转办人员</Text>
        </Button>
        <Button variant="outline" onPress={() => reason.current?.onOpen({ taskId: 7 })}>
          <Text>任务转办理由</Text>
        </Button>
        <Button variant="outline" onPress={() => setOpen('reason')}>
          <Text>转办驳回理由</Text>
        </Button>
        <Text>人员：{person?.nickName}</Text>
        <Text>理由：{told}</Text>
        <Text className="text-sm text-hint">含“故障”的理由会被接受，其它的会被拒绝，再次打开时仍在。</Text>
      </View>
      <PersonnelFilter
        popupSheetRef={chooser}
        userData={people}
        userId={person?.userId}
        onSelect={setPerson}
      />
      <TransferPersonSelectPopup
        visible={open === 'person'}
        title="请选择转办人员"
        userData={people}
        onSelect={setPerson}
        onClose={close}
      />
      <TransferReasonPopup
        visible={open === 'reason'}
        title="转办驳回理由"
        placeholder="请填写转办驳回的理由，最多150个字"
        onConfirm={confirm}
        onClose={close}
      />
      <TaskTransferReason popupRef={reason} onConfirm={confirm} />
    </View>
  );
}

export const demo: Demo = {
  title: '转办弹窗',
  draw: () => <Sheets />,
};
