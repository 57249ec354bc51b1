/*
 * Fetches the settings that the hooks in this folder copy into stores. Each hook passes its answer
 * through orNull, because React Query takes undefined for a failure, and so callers deal with data
 * or null. The caller's options are spread last and win over what stands here.
 */
import { type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundList, withTexts } from '@/http/sound';
import { commonPaths } from '../commonPaths';
import { http } from '../http/HTTPClient';

interface PictureUploadConfig {
  /** "BLOCK_PURE_COLOR_SWITCH_ON" when photos of a single colour are refused. */
  blockPureColorSwitch?: string;
  androidChromaticValue?: string;
  iosChromaticValue?: string;
}

export interface SystemConfigEntry {
  key: string;
  /** Always text, also for numbers and flags. */
  value: string;
}

export interface Organisation {
  id: number | string;
  name: string;
  headNickname?: string;
  children?: Organisation[];
}

type QueryOptions<Data> = Partial<UseQueryOptions<Data | null>>;

export const useQuerySolid = (options?: QueryOptions<PictureUploadConfig>) =>
  useQuery({
    queryKey: ['querySolidCheck'],
    queryFn: () => orNull(http.get<PictureUploadConfig>(commonPaths.querySolidCheck)),
    ...options,
  });

/** The backend's switches. */
export const loadSystemConfig = async () => {
  const entries = await http.get<SystemConfigEntry[]>(commonPaths.systemConfig);
  // A missing answer skips the list handling and is returned as it came, so readers that test for
  // entries can tell it from a list with nothing in it.
  return entries && soundList<SystemConfigEntry>(entries).map((entry) => withTexts(entry, 'key', 'value'));
};

/**
 * Key and function stand apart from the hook, so code outside a component can fetch under the same
 * key and share its cache entry.
 */
export const systemConfigQuery = { queryKey: ['globalConfig'], queryFn: () => orNull(loadSystemConfig()) };

export const useSystemConfig = (options?: QueryOptions<SystemConfigEntry[]>) =>
  useQuery({ ...systemConfigQuery, ...options });

export const useGrayShop = ({
  params,
  queryKey,
  ...options
}: QueryOptions<{ data?: boolean }> & { params: { shopId?: string }; queryKey: unknown[] }) =>
  useQuery({
    queryKey,
    // The params are not added to the key: a caller must put the shop into queryKey itself, or two
    // shops would share one cached answer.
    queryFn: () => orNull(http.get<{ data?: boolean }>('/qv-api/common/shop/gray', { params })),
    ...options,
  });

export const useShopTree = (options?: QueryOptions<Organisation[]>) =>
  useQuery({
    queryKey: ['groupShopTree'],
    queryFn: () =>
      orNull(
        http.post<Organisation[]>('zk-api/pvx/shop/getGroupShopTree', {
          groupType: 2,
          needShop: false,
          privilegeCode: 1,
        }),
      ),
    ...options,
  });
