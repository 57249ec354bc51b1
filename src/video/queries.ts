import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundList, withTexts } from '@/http/sound';
import type { CameraAddress } from '@/platform/cameraSdk/types';
import { http } from '@/shell/http/HTTPClient';
import { soundShops } from '@/shell/stores/soundLogin';
import type { KeyedOptions, MutationOptions, QueryOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';
import { videoPaths } from './paths';

export interface VideoShopItem {
  shopId: string;
  shopName: string;
  /** The shop's id on the camera platform; none when it has no camera. */
  hikvisionStoreId?: string;
}

/** An organisation has `dataType` 1, a shop 2. The ids of the two kinds may coincide. */
export interface PrincipalTreeNode {
  dataType: 1 | 2;
  id: ServiceId;
  name?: string;
  headNickname?: string;
  children?: PrincipalTreeNode[];
  shopInfos?: PrincipalTreeNode[];
  shopId?: ServiceId;
  shopName?: string;
  hikvisionStoreId?: string;
}

export interface CameraChannel extends CameraAddress {
  channelId: string;
  channelName: string;
  /** The address of a picture that the camera took a while ago. */
  channelPicUrl?: string;
  /** 1 when the camera is online, else 0 or -1. */
  channelStatus: number | string;
}

export interface VideoAuth {
  appKey: string;
  token: string;
}

/** What the service notes of somebody who watches a shop. */
export interface VideoOperation {
  sessionId: string;
  channelId: string;
  channelName: string;
  operationType: string;
  /** In UTC, as ISO-8601 text. */
  operatedAt: string;
}

const asShop = (shop: VideoShopItem) => withTexts(shop, 'shopId', 'shopName', 'hikvisionStoreId');

/** Opens a viewing session; answers with its id. */
export const createSession = (shop: { shopId: string }) => http.post<string>(videoPaths.create, shop);

/** The answer says whether the session still lives. */
export const sendHeartbeat = (session: { sessionId: string }) =>
  http.post<unknown>(videoPaths.heartbeat, session);

export const sendOperation = (operation: VideoOperation) =>
  http.post<unknown>(videoPaths.operation, operation);

export const useVideoCreate = (options?: MutationOptions<string | undefined, { shopId: string }>) =>
  useMutation({ ...options, mutationFn: createSession });

export const useHeartBeat = (options?: MutationOptions<unknown, { sessionId: string }>) =>
  useMutation({ ...options, mutationFn: sendHeartbeat });

export const useVideoOperations = (options?: MutationOptions<unknown, VideoOperation>) =>
  useMutation({ ...options, mutationFn: sendOperation });

/** The user's shops; with `bindCameraStatus` 1 only those with cameras. */
export const useShops = ({ params, ...options }: KeyedOptions<VideoShopItem[], { bindCameraStatus?: 1 }>) =>
  useQuery({
    ...options,
    queryFn: async () => {
      const asked = { ...params, privilegeCode: 2, groupType: 2 };
      const { data } = await http.post<VideoShopItem[]>(videoPaths.shops, asked, { rawRes: true });
      return soundShops<VideoShopItem>(data.result).map(asShop);
    },
  });

/** The organisations and shops that the user may see, from the root on. */
export const useGroups = (options: Omit<KeyedOptions<PrincipalTreeNode | null, never>, 'params'>) =>
  useQuery({ ...options, queryFn: () => orNull(http.get<PrincipalTreeNode>(videoPaths.groupShops)) });

/** One shop. Its key is ["shop", shopId]. */
export const useShop = ({ params, ...options }: KeyedOptions<VideoShopItem | null, { shopId: string }>) =>
  useQuery({
    ...options,
    queryFn: async () => {
      const { data } = await http.get<VideoShopItem>(videoPaths.shopDetail, { params, rawRes: true });
      return data.result ? asShop(data.result) : null;
    },
  });

/** A shop's cameras. Its key is ["cameras", hikvisionStoreId]. */
export const useShopVideo = ({
  params,
  ...options
}: KeyedOptions<CameraChannel[], { hikvisionStoreId: string; pageSize: number }>) =>
  useQuery({
    ...options,
    queryFn: async () => {
      const { data } = await http.post<{ result?: CameraChannel[] }>(videoPaths.hikvisionVideo, params, {
        rawRes: true,
      });
      return soundList<CameraChannel>(data.result?.result);
    },
  });

/** What the cameras' SDK needs before it shows anything. */
export const useHikvisionToken = (options?: QueryOptions<VideoAuth | null>) =>
  useQuery({
    ...options,
    queryKey: ['hikvisionToken'],
    queryFn: () => orNull(http.post<VideoAuth>(videoPaths.hikvisionToken)),
    retry: false,
  });
