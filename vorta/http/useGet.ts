import { useQuery, useQueryClient } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from './HTTPClient';

const load = <Data>(path: string, params?: object) => orNull(http.get<Data | undefined>(path, { params }));

/** Asks the repair service for what has the given key and parameters. */
export const useGet = <Data>(key: string, path: string, params?: object) =>
  useQuery({
    queryKey: params ? [key, params] : [key],
    queryFn: () => load<Data>(path, params),
  });

/** Loads again what is shown, for the user to change it. Nothing has changed yet: a failure leaves the screen as it was. */
export const useGetAgain = <Data>(key: string, path: string, params: object) => {
  const client = useQueryClient();
  return async () => client.setQueryData<Data | null>([key, params], await load<Data>(path, params));
};
