import type { NavigationProp } from '@react-navigation/native';
import type { RootParams } from '@/shell/routes/params';

/** The tabs of the shop's task screen by what they hold; other screens may ask for one. */
export const TaskTabListEnum = {
  待办任务: 'todoSelfTask',
  待办整改: 'todoRectTask',
  待学习: 'todoStudy',
  待学习_新: 'todoStudyNew',
  待办任务_新: 'todoSelfTaskNew',
  待办整改_新: 'todoRectTaskNew',
} as const;

/** What each list of the screen is told. */
export interface TodoTabProps {
  /** The tab that is shown, which need not be the list's own. */
  activeKey: string;
  /** The list is the task service's, not the main service's. */
  isGrayUser: boolean;
}

/** Leads from a card to where the user goes on, which depends on the service. */
export type Open = (navigation: Pick<NavigationProp<RootParams>, 'navigate'>) => void;
