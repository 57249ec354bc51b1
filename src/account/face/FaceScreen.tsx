import { useState } from 'react';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useAuth } from '@/shell/stores/useAuth';
import { useClient } from '@/ui/hooks/useClient';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { Enrolment } from './Enrolment';
import { FaceInIt } from './FaceInIt';
import { faceUserInfoKey, useFaceUserInfo } from './faceApi';
import { Verification } from './Verification';

/** Enrols the user's face, or has them prove that the enrolled one is theirs. */
export function FaceScreen() {
  const stack = useOwnStack<Record<string, unknown>>();
  const { type, path, param } = useScreenParams<'Face'>();
  const userId = useAuth(({ user }) => user?.shUserId);
  const {
    data: face,
    dataUpdatedAt,
    isFetching,
    refetch,
  } = useFaceUserInfo({
    queryKey: faceUserInfoKey,
    params: { userId },
    staleTime: 0,
    gcTime: 0,
  });
  const [openedAt] = useState(Date.now);
  const { invalidateQueries } = useClient();

  const leave = () => {
    if (path) stack.replace(path, param);
    else stack.leave();
    invalidateQueries(faceUserInfoKey);
  };

  // Who has a face is only known with the record: until then nothing can be begun. One that was read earlier, without a
  // face, would let any photo pass the check.
  const isKnown = type === 'enter' || !!face?.faceUrl || dataUpdatedAt >= openedAt;
  if (face === undefined || !isKnown)
    return <FaceInIt text="录入人脸" loading={isFetching} onPress={() => refetch()} />;
  if (type === 'enter' || !face?.faceUrl) {
    return <Enrolment face={face} isLoading={isFetching} reload={refetch} onDone={leave} />;
  }
  return <Verification isLoading={isFetching} onDone={leave} />;
}
