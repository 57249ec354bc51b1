/** The app-wide stores in one place: `import * as appStores from '@/shell/appStores'`. */
export { useRecognizeResult } from '@/task/expiry/useRecognizeResult';
export { useReorganize } from '@/task/expiry/useReorganize';
export { useAuth, user } from './stores/useAuth';
export { useGray } from './stores/useGray';
export { _useOssToken } from './stores/useOssToken';
export { usePrivilege } from './stores/usePrivilege';
export { usePushStore } from './stores/usePushStore';
export { useSolidCheckInfo } from './stores/useSolidCheckInfo';
export { useTaskDetailWorksheet } from './stores/useTaskDetailWorksheet';
export { useTheme } from './stores/useTheme';
export { useTrackerStore } from './stores/useTrackerStore';
