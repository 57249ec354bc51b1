import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { untilFewerThan } from '@/components/listEnds';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';
import { useShopId } from '@/shell/stores/useShopId';
import type { MutationOptions } from '@/task/taskApi/options';
import type { Page, ServiceId } from '@/task/types';
import { type HomeNotice, unReadNumKey } from '../api/announcements';

export const MessageLevel = { Important: 'IMPORTANT', Normal: 'NORMAL', Urgent: 'URGENT' } as const;

/** A message to the user alone. */
export interface MessageRecord {
  /** A message without it cannot be opened. */
  randomId?: string;
  title?: string;
  content?: string;
  createTime?: string;
  level?: (typeof MessageLevel)[keyof typeof MessageLevel] | (string & {});
  read?: boolean;
  /** A web address, or a route with its query; empty when the message only informs. */
  url?: string;
  /** Further parameters of the route, as a record or as its JSON text. */
  params?: Record<string, unknown> | string;
}

/** What the brand tells all its people. */
export interface AnnouncementRecord extends HomeNotice {
  /** Its place in the newer list. */
  sort?: number;
}

interface PageOptions {
  pageSize?: number;
}

/** Loaded anew by every screen that shows it. */
const fresh = { gcTime: 0, staleTime: 0 };

export const useMessageListPagination = ({ pageSize = 10 }: PageOptions = {}) =>
  useInfiniteQuery({
    ...fresh,
    queryKey: ['messageList', pageSize],
    queryFn: async ({ pageParam }) =>
      (await http.get<MessageRecord[]>('/jx-api/common/message/user/list', {
        params: { pageNo: pageParam, pageSize },
      })) ?? [],
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
  });

/** How many messages the user has not read. */
export const useMessageTotal = () =>
  useQuery({
    ...fresh,
    queryKey: ['messageTotal'],
    queryFn: async () => soundNumber(await http.get<number>('/jx-api/common/message/user/count')),
  });

export const useMessageRead = () =>
  useMutation({
    mutationFn: ({ messageId }: { messageId: string }) =>
      http.post('/jx-api/common/message/user/read', { id: messageId }),
  });

/** The brand's people read all announcements, others those of their shop. */
export const useNoticeListPagination = ({ pageSize = 10 }: PageOptions = {}) => {
  const isBrandStaff = useCheckCompanyMember();
  const currentShopId = useShopId();
  const shopId = isBrandStaff ? undefined : currentShopId;
  return useInfiniteQuery({
    queryKey: ['noticeList', shopId, pageSize],
    queryFn: async ({ pageParam }) => {
      const page = await http.get<Page<AnnouncementRecord>>('/qv-api/announcement/user/query', {
        params: { pageNo: pageParam, pageSize, shopId },
      });
      return page?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
  });
};

/** Notes that the user has opened an announcement. */
export const useUploadReadRecord = (options?: MutationOptions<unknown, { announcementId: ServiceId }>) =>
  useMutation({
    ...options,
    mutationFn: (record) => http.post('/qv-api/announcement/user/read/record', record),
  });

export const useUpdateUnreadMsgCount = () => {
  const queryClient = useQueryClient();
  /** Has the counts of unread announcements loaded again, and waits for those on screen. */
  const updatedMsgCount = useCallback(
    () => queryClient.invalidateQueries({ queryKey: [unReadNumKey] }),
    [queryClient],
  );
  return { updatedMsgCount };
};
