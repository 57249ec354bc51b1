/*
 * Loads a shop's certificate alerts, stored licence and audit status, and submits new
 * certificates, through React Query hooks. Three loaders make the requests; each has a hook of its
 * own, and useQueryCertificates runs all three as one query. Callers pass the query key and other
 * options, so caching and invalidation follow the keys they choose.
 */
import { type UseMutationOptions, useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import type { LicenseAlert } from './alerts';
import type { LicenseAuditStatus, LicenseSubmission, ShopLicense } from './types';

export const licensePaths = {
  licenseAlerts: '/qv-api/shop/license/alerts',
  getLicense: '/qv-api/shop/license',
  licenseStatus: '/qv-api/shop/license/status',
  licenseSubmit: '/qv-api/shop/license/submit',
  businessLicenseOcr: '/qv-api/common/ocr/business-license',
  foodHealthLicenseOcr: '/qv-api/common/ocr/food-health-license',
  expiredAlert: '/qv-api/corp/shop-license/expired-alert',
};

type OfShop = { shopId?: string };

/** The alerts of a shop; home, profile and licence screen share what one of them has loaded. */
export const licenseAlertsKey = (shopId?: string) => ['licenseAlerts', shopId];

/**
 * A null answer becomes [], so readers can use the length without a check.
 */
const loadAlerts = async (params: OfShop) =>
  (await http.get<LicenseAlert[]>(licensePaths.licenseAlerts, { params })) ?? [];

const loadLicense = (params: OfShop) => orNull(http.get<ShopLicense>(licensePaths.getLicense, { params }));

/**
 * Reads by POST: the body stays empty and the shop goes into params.
 */
const loadStatus = (params: OfShop) =>
  orNull(http.post<LicenseAuditStatus>(licensePaths.licenseStatus, {}, { params }));

export const useQueryLicenseAlerts = ({ params, ...options }: KeyedOptions<LicenseAlert[], OfShop>) =>
  useQuery({ queryFn: () => loadAlerts(params), ...options });

export const useQueryLicenseForAll = ({ params, ...options }: KeyedOptions<ShopLicense | null, OfShop>) =>
  useQuery({ queryFn: () => loadLicense(params), ...options });

export const useQueryLicenseStatus = ({
  data,
  ...options
}: Omit<KeyedOptions<LicenseAuditStatus | null, never>, 'params'> & { data: OfShop }) =>
  useQuery({ queryFn: () => loadStatus(data), ...options });

/** Everything that the licence screen shows, or nothing when a part of it is missing. */
export interface CertificatesOverview {
  alerts: LicenseAlert[];
  license: ShopLicense | null;
  status: LicenseAuditStatus | null;
}

export const useQueryCertificates = ({ params, ...options }: KeyedOptions<CertificatesOverview, OfShop>) =>
  useQuery({
    // The three requests run side by side, and one that rejects fails the whole query, so no
    // partial overview is stored. The alerts loaded here don't reach the entry under
    // licenseAlertsKey, which has to be invalidated by itself.
    queryFn: async () => {
      const [alerts, license, status] = await Promise.all([
        loadAlerts(params),
        loadLicense(params),
        loadStatus(params),
      ]);
      return { alerts, license, status };
    },
    ...options,
  });

export const useSubmitLicense = (options?: UseMutationOptions<unknown, Error, LicenseSubmission>) =>
  useMutation({
    mutationFn: (submission) => http.post(licensePaths.licenseSubmit, submission),
    ...options,
  });
