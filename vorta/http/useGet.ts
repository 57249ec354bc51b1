import { useQuery, useQueryClient } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { useIsGone } from '@/ui/hooks/useIsGone';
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
  const isGone = useIsGone();
  return async () => {
    const data = await load<Data>(path, params);
    // Whoever has opened it again since may have newer data, or have changed it.
    if (!isGone.current) client.setQueryData<Data | null>([key, params], data);
  };
};
