import { settings } from '@/platform/settings';
import { useAuth } from '@/shell/stores/useAuth';

/** What every page of the goods management has to know of the user and the shop. */
const initData = () => {
  const { token, user, currentShopInfo } = useAuth.getState();
  return {
    token,
    CURRENT_SHOP_INFO: { unionId: currentShopInfo?.shopId, storeName: currentShopInfo?.shopName },
    CURRENT_BRAND_INFO: { brandId: user?.brandBaseInfos?.[0]?.brandId },
    USER_INFO: user,
    appPlatform: 1,
  };
};

/** The address of a page. It holds the login: it belongs into the web view, never into a log or a report. */
export const erpPageAddress = (path: string, version?: string | null) => {
  const build = version ? `/${version}` : '';
  const data = encodeURIComponent(JSON.stringify(initData()));
  return `${settings.ERP_API_BASE_URL}h5${build}/#${path}?initDataFromNative=${data}`;
};

const refusals: unknown[] = [401, 403];

interface Failure {
  status?: unknown;
  code?: unknown;
  response?: { status?: unknown; data?: { code?: unknown } };
}

/** Whether the service has refused the user, in whichever of its ways. */
export const isWithoutRights = (error: unknown) => {
  const { status, code, response } = (error ?? {}) as Failure;
  return [status, code, response?.status, response?.data?.code].some((each) => refusals.includes(each));
};
