/** The app-wide hooks in one place: `import * as appHooks from '@/shell/appHooks'`. */

export { useTaskExtend } from '@/task/expiry/useTaskExtend';
export { useTaskNormal } from '@/task/routine/useTaskNormal';
export { useHandleCheckSop } from '@/task/selfCheck/useHandleCheckSop';
export { useTakePhoto } from '@/task/selfCheck/useTakePhoto';
export { useTaskDetail } from '@/task/selfCheck/useTaskDetail';
export { useTaskRender } from '@/task/selfCheck/useTaskRender';
export { useFiles } from '@/video/useFiles';
export { useAndroidBackground } from './hooks/useAndroidBackground';
export { useAppState } from './hooks/useAppState';
export { useColorScheme } from './hooks/useColorScheme';
export { useResetTrackerWhenScreenFocused } from './hooks/useResetTrackerWhenScreenFocused';
export { useSoftKeyboardEffect } from './hooks/useSoftKeyboardEffect';
export { useGlobalConfig } from './loaders/useGlobalConfig';
export { useGlobalOssToken } from './loaders/useGlobalOssToken';
export { useGlobalShopTree } from './loaders/useGlobalShopTree';
export { useSolid } from './loaders/useSolid';
export { useCountdown } from './login/useCountdown';
export { useIsFirstTime } from './login/useIsFirstTime';
export { useScanValidImage } from './media/useScanValidImage';
export { useTakeSystemPhoto } from './media/useTakeSystemPhoto';
export { useUpload } from './media/useUpload';
export { useNavigate } from './navigation/useNavigate';
export { AppJumpType } from './push/openNotification';
export { useAliyunPush } from './push/useAliyunPush';
export { useNativeRouter } from './push/useNativeRouter';
export {
  switchUserRole,
  useCheckCompanyMember,
  useDisinfectionPermission,
  usePermission,
  useSecondAuditPermission,
} from './roles/permissionHooks';
export { useGlobalPermission } from './roles/useGlobalPermission';
export { useSwitchRole } from './roles/useSwitchRole';
export { useClientReport } from './useClientReport';
export { useOnLineManager } from './useOnLineManager';
export { RevocationEmit, useRevocationAction } from './useRevocationAction';
export { useCookies } from './webView/useCookies';
