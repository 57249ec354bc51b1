/** The app-wide stores in one place: `import * as appStores from '@/appStores'`. */

export { useAuth, user } from '@/shell/stores/useAuth';
export { useGray } from '@/shell/stores/useGray';
export { _useOssToken } from '@/shell/stores/useOssToken';
export { usePrivilege } from '@/shell/stores/usePrivilege';
export { usePushStore } from '@/shell/stores/usePushStore';
export { useSolidCheckInfo } from '@/shell/stores/useSolidCheckInfo';
export { useTaskDetailWorksheet } from '@/shell/stores/useTaskDetailWorksheet';
export { useTheme } from '@/shell/stores/useTheme';
export { useTrackerStore } from '@/shell/stores/useTrackerStore';
export { useEstimatedRevenue } from './home/shop/dataBoard/useEstimatedRevenue';
export { useTaskCenterFilter, useTaskHistoryFilter } from './schedule/taskCentre/filters/filterStores';
export { useRecognizeResult } from './selfCheck/expiry/useRecognizeResult';
export { useReorganize } from './selfCheck/expiry/useReorganize';
export { _useVideoStatus, TabType } from './video/player/useVideoStatus';
export { useTrackerSession } from './video/tracker/useTrackerSession';
export { _useTrackerSessionStore } from './video/tracker/useTrackerSessionStore';
export { useInspectPlan } from './visit/plans/useInspectPlan';
