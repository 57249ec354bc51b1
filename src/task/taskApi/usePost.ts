import { useMutation } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { MutationOptions } from './options';

/** Sends a change for which the user waits. */
export const usePost = <Body>(path: string, options?: MutationOptions<unknown, Body>) =>
  useMutation({ ...options, mutationFn: (body) => http.post(path, body) });
