import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { randomText } from '@/platform/random';
import { hideLoading, showLoading, showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { stepError } from '../stepError';
import { _useOssToken } from '../stores/useOssToken';
import { requestWritePermission } from './requestWritePermission';
import { initStorage, storeObject } from './storeObject';
import type { OssUploadItem, UploadedFile, WatermarkInfo } from './types';
import {
  useQueryImage,
  useQueryOssTokenOfFileBusinessType,
  useQueryWatermarkImage,
  useQueryWatermarkImageOfCompany,
  useQueryWatermarkImageOfShop,
  useQueryWatermarkVideo,
} from './uploadApi';

/** A file on the phone. */
export interface UploadFile {
  uri: string;
  fileName?: string;
  /** "image/png" when missing. */
  contentType?: string;
  chromaticValue?: number;
}

export interface UploadOptions {
  /** The caller shows that it is busy, and tells of a failure, itself. */
  loading?: boolean;
  watermark?: WatermarkInfo;
}

type Upload<Stored> = (
  files: UploadFile[] | undefined,
  options?: UploadOptions,
) => Promise<Stored[] | undefined>;

/**
 * Stores files and registers them with the backend; with `rawKeys` they stay unregistered, for callers that link
 * them to a task. After a success the loading box stays until the caller hides it.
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
  const { data: ofShop, refetch: refetchOfShop } = useQueryOssTokenOfFileBusinessType({
    enabled: shopBusinessType,
  });
  const token = shopBusinessType ? ofShop : current;
  const queryClient = useQueryClient();
  const { mutateAsync: registerImage } = useQueryImage();
  const { mutateAsync: registerWatermarked } = useQueryWatermarkImage();
  const { mutateAsync: registerForShop } = useQueryWatermarkImageOfShop();
  const { mutateAsync: registerForCompany } = useQueryWatermarkImageOfCompany();
  const { mutateAsync: registerVideo } = useQueryWatermarkVideo();

  useEffect(() => {
    if (token?.securityToken) initStorage(token);
  }, [token]);

  // Read for each file: picking and sending may outlast the credentials of the drawing that began them.
  const validToken = usePersistFn(() => (shopBusinessType ? ofShop : _useOssToken.getState().data));

  /** The credentials may be why storing failed: without new ones a retry would fail in the same way. */
  const renewToken = () => {
    if (shopBusinessType) refetchOfShop();
    else queryClient.refetchQueries({ queryKey: ['oss-token'] });
  };

  const store = async (file: UploadFile, place?: WatermarkInfo): Promise<OssUploadItem> => {
    const valid = validToken();
    if (!valid?.securityToken) throw new Error('上传凭证未就绪，请稍后重试');
    const contentType = file.contentType || 'image/png';
    const key = `${valid.prefix}${randomText(21)}`;
    await storeObject(valid, key, file.uri, contentType);
    const { chromaticValue, fileName: originName } = file;
    return { key, bucket: valid.bucket, chromaticValue, originName, contentType, ...place };
  };

  const registrationOf = ({ contentType }: OssUploadItem, place?: WatermarkInfo) => {
    if (contentType === 'video/mp4') return registerVideo;
    if (watermark) return place ? registerForShop : registerWatermarked;
    return company ? registerForCompany : registerImage;
  };

  const uploadFile = async (files: UploadFile[] = [], { loading, watermark: place }: UploadOptions = {}) => {
    if (!files.length) {
      showToast({ title: '请选择文件', icon: 'none', position: 'bottom', duration: 2000 });
      return undefined;
    }
    if (!loading) showLoading({ title: '上传中', durations: 0 });
    const items: OssUploadItem[] = [];
    try {
      await requestWritePermission('请授予写入权限', 2000);
      for (const file of files) items.push(await store(file, place));
    } catch (error) {
      hideLoading();
      if (!loading) showToast({ title: '上传失败', icon: 'error' });
      console.log('上传文件失败', error);
      renewToken();
      throw stepError('上传文件失败: ', error);
    }
    if (rawKeys) return items;
    try {
      return await Promise.all(items.map((item) => registrationOf(item, place)(item)));
    } catch (error) {
      hideLoading();
      throw error;
    }
  };
  return { uploadFile };
}
