/** The app-wide hooks in one place: `import * as appHooks from '@/appHooks'`. */

export { useAndroidBackground } from '@/shell/hooks/useAndroidBackground';
export { useAppState } from '@/shell/hooks/useAppState';
export { useResetTrackerWhenScreenFocused } from '@/shell/hooks/useResetTrackerWhenScreenFocused';
export { useSoftKeyboardEffect } from '@/shell/hooks/useSoftKeyboardEffect';
export { useGlobalConfig } from '@/shell/loaders/useGlobalConfig';
export { useGlobalOssToken } from '@/shell/loaders/useGlobalOssToken';
export { useGlobalShopTree } from '@/shell/loaders/useGlobalShopTree';
export { useSolid } from '@/shell/loaders/useSolid';
export { useCountdown } from '@/shell/login/useCountdown';
export { useIsFirstTime } from '@/shell/login/useIsFirstTime';
export { useScanValidImage } from '@/shell/media/useScanValidImage';
export { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
export { useUpload } from '@/shell/media/useUpload';
export { useNavigate } from '@/shell/navigation/useNavigate';
export { AppJumpType } from '@/shell/push/openNotification';
export { useAliyunPush } from '@/shell/push/useAliyunPush';
export { useNativeRouter } from '@/shell/push/useNativeRouter';
export {
  switchUserRole,
  useCheckCompanyMember,
  useDisinfectionPermission,
  usePermission,
  useSecondAuditPermission,
} from '@/shell/roles/permissionHooks';
export { useGlobalPermission } from '@/shell/roles/useGlobalPermission';
export { useSwitchRole } from '@/shell/roles/useSwitchRole';
export { useClientReport } from '@/shell/useClientReport';
export { useOnLineManager } from '@/shell/useOnLineManager';
export { RevocationEmit, useRevocationAction } from '@/shell/useRevocationAction';
export { useCookies } from '@/shell/webView/useCookies';
export { useColorScheme } from '@/ui/hooks/useColorScheme';
export { useTimer } from '@/video/player/controls/useTimer';
export { useAnimated } from '@/video/player/useAnimated';
export { useEvents } from '@/video/player/useEvents';
export { useTrackVideoOperation } from '@/video/tracker/useTrackVideoOperation';
export { useFiles } from '@/video/useFiles';
export { useTaskNormal } from './schedule/routine/useTaskNormal';
export { useTaskExtend } from './selfCheck/expiry/useTaskExtend';
export { useTakePhoto } from './selfCheck/useTakePhoto';
export { useTaskDetail } from './selfCheck/useTaskDetail';
export { useTaskRender } from './selfCheck/useTaskRender';
export { useHandleCheckSop } from './task/worksheet/useHandleCheckSop';
