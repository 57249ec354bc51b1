import { useColorScheme } from '@/ui/hooks/useColorScheme';
import { useGlobalConfig } from '../loaders/useGlobalConfig';
import { useGlobalOssToken } from '../loaders/useGlobalOssToken';
import { useGlobalShopTree } from '../loaders/useGlobalShopTree';
import { useSolid } from '../loaders/useSolid';
import { useAliyunPush } from '../push/useAliyunPush';
import { useNativeRouter } from '../push/useNativeRouter';
import { useGlobalPermission } from '../roles/useGlobalPermission';

/** What runs behind the screens for as long as the app does, in this order. */
export const useBackground = () => {
  useGlobalPermission();
  useColorScheme();
  useAliyunPush();
  useNativeRouter();
  useSolid();
  useGlobalConfig();
  useGlobalOssToken();
  useGlobalShopTree();
};
