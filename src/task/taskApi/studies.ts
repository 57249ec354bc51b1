import { useMutation, useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import type { ServiceId } from '@/task/types';
import type { MutationOptions, QueryOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

interface ById {
  id: ServiceId;
}

const studyPath = (service: 'qv-api' | 'jx-api', list: string) =>
  `/${service}/common/patrol/issue/study/${list}`;

/** Begins the key of the studies; the shop and the service follow. */
export const studyTodayListKey = 'studyTodayList';

/** What the shop's staff have to learn, from the main or the task service. */
export const useQueryToStudy = <Study>(options?: QueryOptions<Study[]>, isNew = false) => {
  const shopId = useShopId();
  const path = isNew ? taskApiPaths.newStudyTodayList : taskApiPaths.studyTodayList;
  return useQuery({
    queryKey: [studyTodayListKey, shopId, isNew],
    queryFn: async () => (await http.post<Study[]>(path, { shopId, pageNo: 1, pageSize: 999 })) ?? [],
    ...options,
  });
};

/** Opens a study; the `data` of the answer is the address of its page. */
export const useQueryuserStudy = (
  options?: MutationOptions<{ data?: string }, ById & { isGrayUser?: boolean }>,
) =>
  useMutation({
    ...options,
    mutationFn: async ({ id, isGrayUser }) => {
      const path = isGrayUser ? taskApiPaths.userNewStudy : taskApiPaths.userStudy;
      return (await http.post<string>(path, { userStudyDetailId: id }, { rawRes: true })).data;
    },
  });

/** A rectification as the lists name it; the main service knows its studies by `issueId`. */
interface StudiedIssue extends ById {
  issueId?: ServiceId;
}

/** The study projects of a rectification. */
export const getProjectList = <Project>(params: ById) =>
  http.get<Project[]>(studyPath('qv-api', 'user-study-project-list'), { params });
export const getNewProjectList = <Project>(params: ById) =>
  http.get<Project[]>(studyPath('jx-api', 'user-study-project-list'), { params });
export const loadProjects = <Project>({ id, issueId = id }: StudiedIssue, isGrayUser: boolean) =>
  isGrayUser ? getNewProjectList<Project>({ id }) : getProjectList<Project>({ id: issueId });

/** Who has to learn for a rectification, and who has. */
export const getStudyList = <Study>(params: ById) =>
  http.get<Study[]>(studyPath('qv-api', 'user-study-list'), { params });
export const getNewStudyList = <Study>(params: ById) =>
  http.get<Study[]>(studyPath('jx-api', 'user-study-list'), { params });
export const loadStudies = <Study>({ id, issueId = id }: StudiedIssue, isGrayUser: boolean) =>
  isGrayUser ? getNewStudyList<Study>({ id }) : getStudyList<Study>({ id: issueId });

/** The rectification behind a study. Users also wait for it when the reply to an answer was lost. */
export const getStudyListDetail = <Issue>(params: ById) =>
  http.get<Issue>('/qv-api/common/patrol/issues/detail-by-id', { params });
export const getStrategyStudyListDetail = <Issue>(body: ById) =>
  http.post<Issue>('/jx-api/common/issue/detail', body);
export const loadStudyIssue = <Issue>(id: ServiceId, isGrayUser: boolean) =>
  isGrayUser ? getStrategyStudyListDetail<Issue>({ id }) : getStudyListDetail<Issue>({ id });
