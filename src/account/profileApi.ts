import { useMutation, useQuery } from '@tanstack/react-query';
import { commonPaths } from '@/shell/commonPaths';
import { http } from '@/shell/http/HTTPClient';
import type { ShopInfoItem } from '@/shell/stores/types';
import type { KeyedOptions, MutationOptions } from '@/task/taskApi/options';

export { useQuerySolid } from '@/shell/loaders/queries';

interface ShopLevelInfo {
  /** Names the shop's tier among other words. */
  shopLevel?: string;
  shopScore?: number;
}

export interface ProblemFeedback {
  type: string;
  moduleType: string;
  content: string;
  /** The photos' addresses, separated by commas. */
  pics?: string;
}

/** An entry of a dictionary of the main service. */
interface DictionaryEntry {
  attributeCode: string;
  attributeContent: string;
}

export const useQueryLicense = ({ params, ...options }: KeyedOptions<ShopInfoItem[], object>) =>
  useQuery({
    queryFn: async () =>
      (await http.post<ShopInfoItem[]>(commonPaths.queryLicense, { ...params }, { rawRes: true })).data
        .result ?? [],
    ...options,
  });

export const useQueryLevelInfo = ({ params, ...options }: KeyedOptions<ShopLevelInfo, { shopId: string }>) =>
  useQuery({
    queryFn: async () => (await http.post<ShopLevelInfo>(commonPaths.queryLevelInfo, { ...params })) ?? {},
    ...options,
  });

/** What a reported problem may be about. */
export const useQueryFeedbackModule = () =>
  useQuery({
    queryKey: ['queryFeedbackModule'],
    queryFn: async () => (await http.get<DictionaryEntry[]>(commonPaths.getFeedbackModule)) ?? [],
  });

/** The caller tells the user of a failure. */
export const useProblemFeedback = (options?: MutationOptions<unknown, ProblemFeedback>) =>
  useMutation({
    mutationKey: ['problemFeedback'],
    mutationFn: (feedback) => http.post(commonPaths.problemFeedback, feedback, { handleError: false }),
    ...options,
  });
