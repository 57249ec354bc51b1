/*
 * Serves two uses with one screen: with a taskId among its parameters it loads and shows the
 * stored request, without one it opens the request form. The stored request passes through a gate,
 * so a failed load ends in a failure text and not in a form.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useLayoutEffect } from 'react';
import { RecordGate } from '@/components/RecordGate';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { ServiceId } from '@/task/types';
import { getWorkApplyDetail } from '../disinfectionApi';
import { Detail } from './Detail';
import { RequestForm } from './RequestForm';

function StoredRequest({ taskId }: { taskId: ServiceId }) {
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so the title is not seen to change.
  useLayoutEffect(() => navigation.setOptions({ title: '任务详情' }), [navigation]);
  const query = useQuery({
    queryKey: ['workApplyDetail', taskId],
    // React Query takes undefined from a query function for an error, so an empty answer becomes
    // null.
    queryFn: async () => (await getWorkApplyDetail({ taskId })) ?? null,
  });
  return (
    <RecordGate query={query} failure="任务详情加载失败">
      {(detail) => <Detail detail={detail} />}
    </RecordGate>
  );
}

/** Asks for an emergency disinfection, or shows what was asked for. */
export function CreateDisinfection() {
  const { taskId } = useScreenParams<'CreateDisinfection'>();
  const { isBrandStaff } = useRoleKinds();
  if (taskId !== undefined) return <StoredRequest taskId={taskId} />;
  // Another role asks for another shop: it begins a form of its own.
  return <RequestForm key={String(isBrandStaff)} />;
}
