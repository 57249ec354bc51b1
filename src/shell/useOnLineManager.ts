import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { network } from '@/platform/network';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** Tells the user that the phone is offline, and the query cache, which loads again when the network is back. */
export const useOnLineManager = () => {
  useEffect(() => {
    onlineManager.setEventListener((setOnline) =>
      network.onChange(({ isConnected }) => {
        if (!isConnected) showToast({ icon: 'error', title: '无网络连接' });
        setOnline(isConnected === true);
      }),
    );
    return () => onlineManager.setEventListener(() => undefined);
  }, []);
};
