import { useMutation, useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import { kindsOf } from '@/shell/roles/roleKinds';
import type { KeyedOptions, MutationOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';
import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';
import { homeApiPaths } from './homeApiPaths';

/** Cards that tell of a report which a reviewer has judged as failed. */

export const UnreadListType = {
  巡检任务报告第一点评不合格消息: 'PATROL_TASK_REPORT_FIRST_REVIEW_NO_QUANTITY',
  巡检任务报告第二点评不合格消息: 'PATROL_TASK_REPORT_SECOND_REVIEW_NO_QUANTITY',
  自检任务报告第一点评不合格消息: 'SELF_TASK_REPORT_FIRST_REVIEW_NO_QUANTITY',
  自检任务报告第二点评不合格消息: 'SELF_TASK_REPORT_SECOND_REVIEW_NO_QUANTITY',
} as const;
export type UnreadListType = CodeOf<typeof UnreadListType>;

export interface ReviewMessageCard {
  id: ServiceId;
  content?: string;
  /** The task of the report. */
  externalId?: ServiceId;
}

type CardOptions<Body> = Omit<KeyedOptions<ReviewMessageCard[], never>, 'params'> & { data: Body };

const loadCards = async (path: string, body: object) =>
  (await http.post<ReviewMessageCard[]>(path, body)) ?? [];

/** What brand staff has not read. */
export const useQueryUnqualifiedUnreadList = ({
  data,
  ...options
}: CardOptions<{ types: UnreadListType[] }>) =>
  useQuery({ queryFn: () => loadCards(homeApiPaths.unqualifiedUnreadList, data), ...options });

/** What shop staff has not read. */
export const useQueryShopUnqualifiedUnreadList = ({
  data,
  ...options
}: CardOptions<{ types: UnreadListType[]; shopId?: string }>) =>
  useQuery({ queryFn: () => loadCards(homeApiPaths.shopUnqualifiedUnreadList, data), ...options });

/** Notes that the user has read a card. */
export const useQueryUnqualifiedReadList = (
  roleCategory?: string,
  options?: MutationOptions<unknown, { messageCardId: ServiceId }>,
) =>
  useMutation({
    mutationFn: ({ messageCardId }) => {
      const { isBrandStaff } = kindsOf({ roleCategory });
      const path = isBrandStaff ? homeApiPaths.unqualifiedReadList : homeApiPaths.shopUnqualifiedReadList;
      return http.post(`${path}${messageCardId}`, {});
    },
    ...options,
  });
