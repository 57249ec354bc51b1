import { type UseMutationOptions, useMutation } from '@tanstack/react-query';
import type { CallOptions } from '@/http/ServiceClient';
import { http } from '../http/HTTPClient';
import type { PushDeviceParam } from '../stores/usePushStore';

export const deviceApiPaths = {
  deviceBind: '/qv-api/user/device/bind',
  deviceUnbind: '/qv-api/user/device/unBind',
};

/** Has the notifications of a user sent to this phone. */
export const useBindDevice = (options?: UseMutationOptions<unknown, Error, PushDeviceParam>) =>
  useMutation({
    mutationKey: ['bindDevice'],
    mutationFn: (device: PushDeviceParam) => http.post(deviceApiPaths.deviceBind, device),
    ...options,
  });

export const unbindDevice = (device: PushDeviceParam, options?: CallOptions) =>
  http.post(deviceApiPaths.deviceUnbind, device, options);

/** Ends the notifications to this phone; it needs the login that they belong to. */
export const useUnBindDevice = (options?: UseMutationOptions<unknown, Error, PushDeviceParam>) =>
  useMutation({
    mutationKey: ['unbindDevice'],
    mutationFn: (device: PushDeviceParam) => unbindDevice(device),
    ...options,
  });
