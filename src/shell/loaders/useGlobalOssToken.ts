/*
 * Fetches storage credentials while a user is logged in, every 20 minutes (20 × 60 × 1000 ms) and
 * on each return to the foreground.
 */
import { useEffect } from 'react';
import { useQueryOssToken } from '../media/uploadApi';
import { useAuth } from '../stores/useAuth';
import { _useOssToken } from '../stores/useOssToken';
import { useRefetchOnReturn } from './useRefetchOnReturn';

const twentyMinutes = 1_200_000;

/** Keeps credentials for the object storage that have not expired. */
export const useGlobalOssToken = () => {
  const enabled = useAuth((state) => Boolean(state.user));
  const { data, refetch } = useQueryOssToken({ enabled, refetchInterval: twentyMinutes });
  useRefetchOnReturn(refetch, enabled);

  useEffect(() => {
    // An answer without a securityToken leaves the stored credentials in place.
    if (data?.securityToken) _useOssToken.getState().updateData(data);
  }, [data]);

  return { refetchOssToken: refetch };
};
