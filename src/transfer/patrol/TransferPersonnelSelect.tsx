/*
 * Lets the user choose a person for a diagnosis task and then does one of two things with the
 * choice. In agreement mode it approves an existing application after a confirmation; otherwise it
 * asks for a reason and creates a new application. The sheet narrows the list to one person or
 * another permission type, while the radio list sets who is actually chosen. Both requests run
 * through the same decisions object, and the screen is left after they have been awaited.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { isMeant } from '@/components/isMeant';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { showErrorParams } from '../dialogs';
import {
  type PermissionType,
  transferDetailKey,
  useMutationApproveApplication,
  useMutationTransferTask,
} from '../patrolTransferApi';
import { InspectorSheet } from '../people/InspectorSheet';
import { nameOf, type Person } from '../people/PersonList';
import type { PopupSheetHandle } from '../people/PopupSheet';
import { TaskTransferReason } from '../reason/TaskTransferReason';
import { useDecisions } from '../useDecisions';
import { PersonnelSelectList } from './PersonnelSelectList';
import { usePermissionOutTransfer } from './useViewer';

/** Chooses who takes over a diagnosis task, to apply for that or to agree to another's application. */
export function TransferPersonnelSelect() {
  // Also spread into the list, ahead of the explicit props, so those win where names coincide.
  const params = useScreenParams<'TransferPersonnelSelect'>();
  const { taskId, applicationId, isTransferApplyAgree: isAgreement = false, isGrayUser } = params;
  const { leave } = useOwnStack();
  const { hasDiagnosisPermissionOutTransfer } = usePermissionOutTransfer();
  // Narrows the list and nothing more. Picking someone in the sheet does not choose them; that
  // takes a tap in the list.
  const [person, setPerson] = useState<Person>();
  const [type, setType] = useState<PermissionType>('IN');
  // Keeps the permission type that applied when the person was tapped. Switching from 'IN'
  // afterwards changes the list but not the type sent with this choice.
  const [chosen, setChosen] = useState<{ userId: number; type: PermissionType }>();
  const people = useRef<PopupSheetHandle>(null);
  const reason = useRef<PopupHandle>(null);
  const { isBusy, run, send } = useDecisions(
    // An application that is still to be made has no record.
    isAgreement ? transferDetailKey(applicationId) : ['transfer', taskId],
  );
  const create = useMutationTransferTask({}, isGrayUser);
  const approve = useMutationApproveApplication();

  // Reached from the reason form. The request carries the task, the person and the text, but not
  // the permission type, which matters only when agreeing.
  const apply = (text: string) => {
    if (!chosen || !taskId) {
      showErrorParams();
      return;
    }
    const transfer = { taskId, newInspector: chosen.userId, reason: text };
    run(async () => {
      const outcome = { done: '创建成功', failed: '创建转办任务失败: ' };
      await send(() => create.mutateAsync(transfer), outcome);
      // Comes after the awaited send, so the screen is not left while the request is under way.
      leave();
    });
  };
  // A missing choice returns silently because submit has already told the user. Both ids are
  // needed: the task and the application being approved.
  const agree = async () => {
    if (!chosen || !(await isMeant('确定同意转办申请？'))) return;
    if (!taskId || !applicationId) {
      showErrorParams();
      return;
    }
    const inspector = { newInspector: chosen.userId, newInspectorPermissionType: chosen.type };
    const outcome = { done: '操作成功', failed: '同意转办申请失败: ' };
    await send(() => approve.mutateAsync({ taskId, applicationId, ...inspector }), outcome);
    leave();
  };
  // Without a choice it stops at a toast. Agreeing starts its run at once, while applying opens
  // the reason form and starts its run from apply.
  const submit = () => {
    if (!chosen) showToast({ title: isAgreement ? '请选择转办人员' : '请选择人员', icon: 'none' });
    else if (isAgreement) run(agree);
    else reason.current?.onOpen();
  };

  return (
    <View className="flex-1 bg-page">
      <View className="flex-row bg-white px-3 py-2">
        <TypeSelected
          title={person ? nameOf(person) : '全部人员'}
          isClear={!!person}
          onPress={() => people.current?.onOpen()}
          onClear={() => {
            // Person and type go back together, so that 全部人员 means the list as it first appeared.
            setPerson(undefined);
            setType('IN');
          }}
        />
      </View>
      <PersonnelSelectList
        {...params}
        filters={{ pageSize: 10, userId: person?.userId }}
        permissionType={type}
        selectedId={chosen?.userId}
        setSelectUserId={(userId) => setChosen({ userId, type })}
      />
      <ScreenFooter>
        <SubmitButton className="flex-1" title="确定" isBusy={isBusy} onPress={submit} />
      </ScreenFooter>
      {!isAgreement && <TaskTransferReason popupRef={reason} onConfirm={apply} />}
      <InspectorSheet
        popupSheetRef={people}
        loadsWithScreen
        canNameOutside={isAgreement && hasDiagnosisPermissionOutTransfer}
        type={type}
        onTypeChange={setType}
        userId={person?.userId}
        onSelect={setPerson}
      />
    </View>
  );
}
