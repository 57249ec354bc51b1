import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { network } from '@/platform/network';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** Holds the query cache's requests back while the phone is offline, and tells the user that it is. */
export const useOnLineManager = () => {
  useEffect(
    () =>
      network.onChange(({ isConnected }) => {
        if (!isConnected) showToast({ icon: 'error', title: '无网络连接' });
        onlineManager.setOnline(isConnected === true);
      }),
    [],
  );
};
