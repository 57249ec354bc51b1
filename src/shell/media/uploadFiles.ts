import type { QueryClient } from '@tanstack/react-query';
import { UnauthorizedError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { randomText } from '@/platform/random';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { _useOssToken, type StsToken } from '../stores/useOssToken';
import { requestWritePermission } from './requestWritePermission';
import { storeObject } from './storeObject';
import type { OssUploadItem, WatermarkInfo } from './types';
import { registerFile } from './uploadApi';
import { uploadPaths } from './uploadPaths';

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

interface Credentials {
  /** Asked for each file: picking and sending may outlast the credentials with which they began. */
  read(): StsToken | null | undefined;
  renew(): void;
}

/** The credentials that the app keeps fresh while a user is logged in. */
export const userCredentials = (client: QueryClient): Credentials => ({
  read: () => _useOssToken.getState().data,
  renew: () => void client.refetchQueries({ queryKey: ['oss-token'] }),
});

const store = async (
  file: UploadFile,
  place: WatermarkInfo | undefined,
  credentials: Credentials,
): Promise<OssUploadItem> => {
  const valid = credentials.read();
  if (!valid?.securityToken) throw new Error('上传凭证未就绪，请稍后重试');
  const contentType = file.contentType || 'image/png';
  const key = `${valid.prefix}${randomText(21)}`;
  await storeObject(valid, key, file.uri, contentType);
  const { chromaticValue, fileName: originName } = file;
  return { key, bucket: valid.bucket, chromaticValue, originName, contentType, ...place };
};

/** Covers the screen while files are prepared and sent, unless the caller shows that it is busy. */
export const whileUploading = <Result>(options: UploadOptions | undefined, work: () => Promise<Result>) =>
  options?.loading ? work() : withLoading('上传中', work);

/** Puts files into the object storage. */
export const storeFiles = async (
  credentials: Credentials,
  files: UploadFile[] = [],
  { loading, watermark: place }: UploadOptions = {},
) => {
  if (!files.length) {
    showToast({ title: '请选择文件', icon: 'none', position: 'bottom', duration: 2000 });
    return undefined;
  }
  const items: OssUploadItem[] = [];
  try {
    await requestWritePermission('请授予写入权限', 2000);
    for (const file of files) items.push(await store(file, place, credentials));
  } catch (error) {
    // The user has left: there is nobody to tell, and nothing to try again.
    if (error instanceof UnauthorizedError) throw error;
    if (!loading) showToast({ title: '上传失败', icon: 'error' });
    console.log('上传文件失败', error);
    // The credentials may be why storing failed: without new ones a retry would fail in the same way.
    credentials.renew();
    throw stepError('上传文件失败: ', error);
  }
  return items;
};

/** Uploads a picture that others wait for. A failure is worded for users, to whom the storage's words say nothing. */
export const sendPicture = <Result>(upload: () => Promise<Result>) =>
  upload().catch((cause: unknown) => {
    if (cause instanceof UnauthorizedError) throw cause;
    throw new Error('上传失败', { cause });
  });

/** Who may see a registered file, and whether its picture is marked. */
interface Registration {
  watermark?: boolean;
  company?: boolean;
}

const registrationPath = (
  { contentType }: OssUploadItem,
  { watermark, company }: Registration,
  place?: WatermarkInfo,
) => {
  if (contentType === 'video/mp4') return uploadPaths.queryWatermarkVideo;
  if (watermark) return place ? uploadPaths.queryWatermarkImageOfShop : uploadPaths.queryWatermarkImage;
  return company ? uploadPaths.queryWatermarkImageOfCompany : uploadPaths.queryImage;
};

/** Tells the backend of stored files; answers their records in the same order. */
export const registerFiles = (
  items: OssUploadItem[],
  registration: Registration = {},
  place?: WatermarkInfo,
) => Promise.all(items.map((item) => registerFile(registrationPath(item, registration, place), item)));

/** Stores and registers a picture that others wait for; answers its id. */
export const uploadPicture = (client: QueryClient, picture: UploadFile) =>
  whileUploading(undefined, async () => {
    const stored = await sendPicture(() => storeFiles(userCredentials(client), [picture]));
    const [registered] = await registerFiles(stored ?? []);
    return registered?.id;
  });
