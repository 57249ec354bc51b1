import { type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { http } from '../http/HTTPClient';
import type { StsToken } from '../stores/useOssToken';
import type { OssUploadItem, UploadedFile } from './types';
import { uploadPaths } from './uploadPaths';

type TokenOptions = Partial<UseQueryOptions<StsToken | null>>;
type RegistrationOptions = UseMutationOptions<UploadedFile, Error, OssUploadItem>;

/** The cache takes an absent answer for a failure. */
const loadToken = async (params?: object) =>
  (await http.get<StsToken>(uploadPaths.getOssToken, { params })) ?? null;

export const userToken = { queryKey: ['oss-token'], queryFn: () => loadToken() };

export const shopToken = {
  queryKey: ['oss-token-of-file-business-type'],
  queryFn: () => loadToken({ fileBusinessType: 'SHOP' }),
};

/** Credentials for the object storage. */
export const useQueryOssToken = (options?: TokenOptions) => useQuery({ ...userToken, ...options });

/** Credentials for the files of a shop's licences. */
export const useQueryOssTokenOfFileBusinessType = (options?: TokenOptions) =>
  useQuery({ ...shopToken, ...options });

/** Tells the backend of a stored file; it answers with its record. */
export const registerFile = async (
  path: string,
  item: Pick<OssUploadItem, 'key' | 'bucket' | 'originName'>,
) => {
  const file = await http.post<UploadedFile>(path, item);
  if (!file) throw new Error('文件登记失败');
  return file;
};

const useRegistration = (key: string, path: string, options?: RegistrationOptions) =>
  useMutation({ ...options, mutationKey: [key], mutationFn: (item) => registerFile(path, item) });

export const useQueryImage = (options?: RegistrationOptions) =>
  useRegistration('image', uploadPaths.queryImage, options);

export const useQueryWatermarkImage = (options?: RegistrationOptions) =>
  useRegistration('watermark_image', uploadPaths.queryWatermarkImage, options);

export const useQueryWatermarkImageOfShop = (options?: RegistrationOptions) =>
  useRegistration('watermark_image', uploadPaths.queryWatermarkImageOfShop, options);

export const useQueryWatermarkImageOfCompany = (options?: RegistrationOptions) =>
  useRegistration('watermark_image_of_company', uploadPaths.queryWatermarkImageOfCompany, options);

export const useQueryWatermarkVideo = (options?: RegistrationOptions) =>
  useRegistration('watermark_video', uploadPaths.queryWatermarkVideo, options);
