import { useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import { homeApiPaths } from './homeApiPaths';

/** Begins the key of the count of face changes that wait for approval. */
export const faceTaskCountKey = 'faceTaskCount';

/** How many face changes of employees wait for the user's approval. */
export const useGetApproveTaskCount = () =>
  useQuery({
    queryKey: [faceTaskCountKey],
    queryFn: async () =>
      (await http.get<number>(homeApiPaths.faceTaskCount, { rawRes: true }))?.data?.data ?? 0,
  });
