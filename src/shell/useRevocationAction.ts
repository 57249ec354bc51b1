import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { isInDoubt } from '@/http/errors';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { Toast } from '@/ui/components/toast/Toast';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { http } from './http/HTTPClient';

/** Tells the task lists by "refresh" that a task was withdrawn or carried on, or may have been. */
export const RevocationEmit = DeviceEventEmitter;

/** Loads a list again after that, while it is in front: one that comes there is loaded then. */
export const useReloadOnRevocation = (reload: () => unknown) => {
  const navigation = useNavigation();
  const reloadNow = usePersistFn(reload);
  useEffect(() => {
    const subscription = RevocationEmit.addListener('refresh', () => {
      if (navigation.isFocused()) reloadNow();
    });
    return () => subscription.remove();
  }, [navigation, reloadNow]);
};

export const useRevocation = ({ url }: { url: string }) =>
  useMutation({ mutationFn: (body: object) => http.post(url, body) });

/** Withdraws a task at the service that `url` names, once the user has confirmed it. */
export const useRevocationAction = ({ url }: { url: string }) => {
  const { mutateAsync: revoke } = useRevocation({ url });
  const { run } = useRunOnce();

  const onRevocation = useCallback(
    (taskId?: number | string) =>
      run(async () => {
        if (!taskId) {
          Toast({ type: 'fail', message: '任务 id 不能为空' });
          return;
        }
        const answer = await AlertDialog.Dialog({ title: '温馨提示', description: '是否确定撤回该任务？' });
        if (answer !== 'confirm') return;
        try {
          await revoke({ taskId });
        } catch (error) {
          // It may have been withdrawn all the same.
          if (isInDoubt(error)) RevocationEmit.emit('refresh');
          throw error;
        }
        Toast({ type: 'success', message: '任务撤销成功' });
        RevocationEmit.emit('refresh');
      }),
    [run, revoke],
  );
  return { onRevocation };
};
