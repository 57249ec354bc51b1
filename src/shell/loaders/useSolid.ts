/*
 * Loads the photo check settings for a logged-in user and reduces them to a flag and one threshold
 * in useSolidCheckInfo.
 */
import { useEffect } from 'react';
import { phone } from '@/platform/phone';
import { useAuth } from '../stores/useAuth';
import { useSolidCheckInfo } from '../stores/useSolidCheckInfo';
import { useQuerySolid } from './queries';
import { useRefetchOnReturn } from './useRefetchOnReturn';

/** Keeps the settings by which the camera refuses photos of a single colour. */
export const useSolid = () => {
  const enabled = useAuth((state) => Boolean(state.user));
  const { data, refetch } = useQuerySolid({ enabled });
  useRefetchOnReturn(refetch, enabled);

  useEffect(() => {
    if (!data) return;
    // Another text, or none, turns the check off. The threshold stays as the backend sent it,
    // chosen by the phone's system.
    useSolidCheckInfo.getState().updateState({
      blockPureColorSwitch: data.blockPureColorSwitch === 'BLOCK_PURE_COLOR_SWITCH_ON',
      threshold: phone.os === 'android' ? data.androidChromaticValue : data.iosChromaticValue,
    });
  }, [data]);
};
