import type { QueryClient } from '@tanstack/react-query';
import { TimeoutError } from 'es-toolkit';
import { passLoginEnd, UnauthorizedError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { randomText } from '@/platform/random';
import { shownScreen } from '@/ui/components/overlay/showOverlay';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { _useOssToken, type StsToken } from '../stores/useOssToken';
import { untilDone } from '../untilDone';
import { requestWritePermission } from './requestWritePermission';
import { storeObject } from './storeObject';
import type { OssUploadItem, WatermarkInfo } from './types';
import { registerFile, userToken } from './uploadApi';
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
  /** The place of the files shows that they are on their way: no box covers the screen. */
  withoutBox?: boolean;
  /** On which the box is seen: a user who goes on need not wait. By default the one where the upload is begun. */
  screen?: string;
  /** A failed file can be sent again by other means, such as its tile. Else the user is asked whether to retry. */
  canRetry?: boolean;
  /**
   * Whether anything still waits for the files: else nobody is asked to send a failed one again. Uploads of `useUpload`
   * are wanted for as long as its component is there.
   */
  isWanted?: () => boolean;
  watermark?: WatermarkInfo;
}

interface Credentials {
  /** Asked for each file: picking and sending may outlast the credentials with which they began. */
  read(): StsToken | null | undefined;
  renew(): Promise<StsToken | null>;
}

/** The credentials that the app keeps fresh while a user is logged in. */
export const userCredentials = (client: QueryClient): Credentials => ({
  read: () => _useOssToken.getState().data,
  renew: () => client.fetchQuery(userToken),
});

const store = async (
  file: UploadFile,
  place: WatermarkInfo | undefined,
  valid: StsToken | null | undefined,
): Promise<OssUploadItem> => {
  if (!valid?.securityToken) throw new Error('上传凭证未就绪，请稍后重试');
  const contentType = file.contentType || 'image/png';
  const key = `${valid.prefix}${randomText(21)}`;
  await storeObject(valid, key, file.uri, contentType);
  const { chromaticValue, fileName: originName } = file;
  return { key, bucket: valid.bucket, chromaticValue, originName, contentType, ...place };
};

/** Credentials may have run out, or not be there yet: the file is sent once more with new ones. */
const storeWithValid = async (
  file: UploadFile,
  place: WatermarkInfo | undefined,
  credentials: Credentials,
) => {
  try {
    return await store(file, place, credentials.read());
  } catch (error) {
    // The user has waited long enough for a dead line.
    if (error instanceof UnauthorizedError || error instanceof TimeoutError) throw error;
    const renewed = await credentials.renew().catch(passLoginEnd);
    if (!renewed) throw error;
    return store(file, place, renewed);
  }
};

/** Covers the screen while files are prepared or sent, unless something else shows that. */
export const whileUploading = <Result>(
  { loading, withoutBox, screen }: UploadOptions,
  work: () => Promise<Result>,
) => (loading || withoutBox ? work() : withLoading('上传中', work, { screen }));

const storeFile = async (
  credentials: Credentials,
  file: UploadFile,
  { loading, watermark: place }: UploadOptions,
): Promise<OssUploadItem> => {
  try {
    return await storeWithValid(file, place, credentials);
  } catch (error) {
    // The user has left: there is nobody to tell, and nothing to try again.
    if (error instanceof UnauthorizedError) throw error;
    if (!loading) showToast({ title: '上传失败', icon: 'error' });
    console.log('上传文件失败', error);
    throw stepError('上传文件失败: ', error);
  }
};

/** Words a failure for users, to whom the storage's words say nothing. */
export const inPlainWords = (cause: unknown) => {
  throw cause instanceof UnauthorizedError ? cause : new Error('上传失败', { cause });
};

const question = ({ contentType = 'image/' }: UploadFile = { uri: '' }) =>
  `${contentType.startsWith('image/') ? '照片' : '文件'}没有保存，是否重试？`;

/**
 * Sends files one after another. One that fails is tried again for as long as the user wants, and left out when they
 * give it up; only the last one given up fails the whole.
 */
const sendAll = async <Stored>(
  files: UploadFile[] = [],
  options: UploadOptions = {},
  send: (file: UploadFile) => Promise<Stored>,
) => {
  if (!files.length) {
    showToast({ title: '请选择文件', icon: 'none', position: 'bottom', duration: 2000 });
    return undefined;
  }
  const { screen = shownScreen() } = options;
  const stored: Stored[] = [];
  let rest = files;
  const sendRest = () =>
    whileUploading({ ...options, screen }, async () => {
      await requestWritePermission('请授予写入权限', 2000);
      for (const file of rest) {
        stored.push(await send(file));
        rest = rest.slice(1);
      }
    });
  while (rest.length) {
    try {
      if (options.loading || options.canRetry) await sendRest();
      else await untilDone(() => sendRest().catch(inPlainWords), question(rest[0]), options.isWanted);
    } catch (error) {
      const isLost = rest.length === 1 && !stored.length;
      if (isLost || options.loading || options.canRetry || error instanceof UnauthorizedError) throw error;
      rest = rest.slice(1);
    }
  }
  return stored;
};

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

/** Puts files into the object storage, for callers that link them to a task themselves. */
export const storeFiles = (credentials: Credentials, files?: UploadFile[], options: UploadOptions = {}) =>
  sendAll(files, options, (file) => storeFile(credentials, file, options));

/** Puts files into the object storage and tells the backend of them; answers its records in the same order. */
export const uploadFiles = (
  credentials: Credentials,
  files: UploadFile[] | undefined,
  registration: Registration,
  options: UploadOptions = {},
) =>
  sendAll(files, options, async (file) => {
    const item = await storeFile(credentials, file, options);
    return registerFile(registrationPath(item, registration, options.watermark), item);
  });

/** Uploads a picture; answers its id. The caller asks whether to try again. */
export const uploadPicture = async (client: QueryClient, picture: UploadFile) => {
  const options = { canRetry: true };
  const stored = await uploadFiles(userCredentials(client), [picture], {}, options).catch(inPlainWords);
  return stored?.[0]?.id;
};
