import { delay } from 'es-toolkit';
import { useState } from 'react';
import { ScreenFooter } from '@/components/ScreenFooter';
import { ServerError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { useIsSubmitting } from '@/task/answering/hooks';
import { earlierTaken, submitOnce, submitSafely } from '@/task/answering/submits';
import { idKey } from '@/task/idKey';
import type { ServiceId } from '@/task/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import {
  type DiagnosisUser,
  useMutationDistributedDiagnosis,
  useQueryDiagnosticTaskSentStatus,
  useQueryDiagnosticUsers,
} from '../diagnosisApi';

const code = supervisorPermission.HomePermissionEnum.派发诊断任务;

/** The receiver's id; 0 when nobody was chosen, or somebody without an id. */
const chooseReceiver = async (users: readonly DiagnosisUser[]) => {
  if (users.length === 1) return Number(users[0]?.userId ?? 0);
  const { value } = await actionSheet({
    title: '请选择运营督导',
    menuItems: users.map(({ userId, nickname = '' }) => ({ name: nickname, value: String(userId || 0) })),
  });
  return Number(value ?? 0);
};

interface DispatchButtonProps {
  id: ServiceId;
  isGrayUser: boolean;
}

/** Sends the diagnosis task to a supervisor; there for brand staff, until the task was sent. */
export function DispatchButton({ id, isGrayUser }: DispatchButtonProps) {
  const { isBrandStaff } = useRoleKinds();
  const isPermitted = useAuth((state) => !!state.currentPrivilege?.includes(code));
  const [isSentNow, setSentNow] = useState(false);
  const { isBusy, run } = useRunOnce();
  const key = `dispatch ${isGrayUser} ${id}`;
  // The screen may have been left and opened again meanwhile.
  const isSending = useIsSubmitting(key);
  const params = { diagnosticInfoId: id, isGrayUser };
  const enabled = !!id && isBrandStaff;
  const users = useQueryDiagnosticUsers({
    queryKey: ['diagnosticUsers', id, isBrandStaff, isGrayUser],
    params,
    enabled,
  });
  const sent = useQueryDiagnosticTaskSentStatus({
    queryKey: ['diagnosticTaskSentStatus', idKey(id), isGrayUser],
    params,
    enabled,
  });
  const { mutateAsync: dispatch } = useMutationDistributedDiagnosis();
  const receivers = users.data ?? [];
  if (!isBrandStaff || !isPermitted || sent.data || isSentNow || !receivers.length) return null;

  const handleDistributeTask = async () => {
    for (;;) {
      const inspector = await chooseReceiver(receivers);
      if (!inspector) return;
      const { confirm } = await showModal({
        title: '提示',
        content: '确定派发诊断任务吗？',
        isHighest: true,
      });
      if (confirm) return handleSend(inspector);
      if (receivers.length === 1) return;
    }
  };
  const isTaken = async () => !!(await sent.refetch({ throwOnError: true })).data;
  const handleSend = (inspector: number) =>
    submitOnce(key, async () => {
      let isOwn: boolean;
      try {
        isOwn = await submitSafely(`send ${key}`, () => dispatch({ ...params, inspector }), isTaken);
      } catch (error) {
        // A colleague may have sent the task.
        if (error instanceof ServerError) await sent.refetch();
        throw stepError('派发任务失败', error);
      }
      setSentNow(true);
      showToast({ title: isOwn ? '成功' : earlierTaken, icon: 'none' });
      await delay(300);
      await sent.refetch();
    });
  return (
    <ScreenFooter>
      <SubmitButton
        className="flex-1"
        title="派发诊断任务"
        isBusy={isBusy || isSending}
        onPress={() => run(handleDistributeTask)}
      />
    </ScreenFooter>
  );
}
