import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from './HTTPClient';

/** Asks the repair service for what has the given key and parameters. */
export const useGet = <Data>(key: string, path: string, params?: object) =>
  useQuery({
    queryKey: params ? [key, params] : [key],
    queryFn: () => orNull(http.get<Data | undefined>(path, { params })),
  });
