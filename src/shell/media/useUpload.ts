import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { tellHost } from '@/platform/hostModule';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { _useOssToken } from '../stores/useOssToken';
import { initStorage } from './storeObject';
import type { OssUploadItem, UploadedFile } from './types';
import { shopToken, useQueryOssTokenOfFileBusinessType } from './uploadApi';
import { storeFiles, type UploadFile, type UploadOptions, uploadFiles, userCredentials } from './uploadFiles';

type Upload<Stored> = (
  files: UploadFile[] | undefined,
  options?: UploadOptions,
) => Promise<Stored[] | undefined>;

/**
 * Stores files and registers them with the backend; with `rawKeys` they stay unregistered, for callers that link
 * them to a task. The box "上传中" covers the screen meanwhile.
 */
export function useUpload(watermark: boolean, rawKeys: true): { uploadFile: Upload<OssUploadItem> };
export function useUpload(
  watermark?: boolean,
  rawKeys?: false,
  company?: boolean,
  shopBusinessType?: boolean,
): { uploadFile: Upload<UploadedFile> };
export function useUpload(
  watermark?: boolean,
  rawKeys?: boolean,
  company?: boolean,
  shopBusinessType?: boolean,
): { uploadFile: Upload<OssUploadItem | UploadedFile> };
export function useUpload(watermark = false, rawKeys = false, company = false, shopBusinessType = false) {
  const current = _useOssToken((state) => state.data);
  const { data: ofShop } = useQueryOssTokenOfFileBusinessType({ enabled: shopBusinessType });
  const token = shopBusinessType ? ofShop : current;
  const queryClient = useQueryClient();

  useEffect(() => {
    if (token?.securityToken) tellHost(() => initStorage(token));
  }, [token]);

  const readOfShop = usePersistFn(() => ofShop);
  const credentials = shopBusinessType
    ? { read: readOfShop, renew: () => queryClient.fetchQuery(shopToken) }
    : userCredentials(queryClient);

  const ownScreen = useOwnScreen();
  const isGone = useIsGone();
  const uploadFile = (files: UploadFile[] | undefined, given?: UploadOptions) => {
    const options = { screen: ownScreen(), isWanted: () => !isGone.current, ...given };
    return rawKeys
      ? storeFiles(credentials, files, options)
      : uploadFiles(credentials, files, { watermark, company }, options);
  };
  return { uploadFile };
}
