import { passLoginEnd, UnauthorizedError } from '@/http/errors';
import { giveUp, stepError } from '@/http/stepError';
import { camera } from '@/platform/camera';
import type { CameraAnswer, CameraAsset, PhotoOptions } from '@/platform/camera/types';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { permissions } from '@/platform/permissions';
import { randomText } from '@/platform/random';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { errorText } from '@/ui/errorText';
import { type BridgeModule, type BridgeResult, disposeResult } from '../bridge/types';
import { commonPaths } from '../commonPaths';
import { explainPermission } from '../hooks/useAndroidPermission';
import { http } from '../http/HTTPClient';
import { inLogin } from '../loginEnd';
import { useAuth } from '../stores/useAuth';
import type { StsToken } from '../stores/useOssToken';
import { useSolidCheckInfo } from '../stores/useSolidCheckInfo';
import { untilDone } from '../untilDone';
import { needsWritePermission, requestWritePermission } from './requestWritePermission';
import { initStorage, storeObject } from './storeObject';
import type { UploadedFile } from './types';
import { registerFile } from './uploadApi';
import { uploadPaths } from './uploadPaths';

interface CameraOptions {
  /** The raw assets in place of the encoded picture. */
  noBase64?: boolean;
  cameraType?: 'front' | 'back';
  /** Refuses shots of one flat colour, while the backend wants that. */
  checkSolidColor?: boolean;
}

interface CustomCameraOptions extends CameraOptions {
  /** The mask over the camera's picture. */
  cameraMask?: string;
}

/** A photo for a page. */
export interface PickedImage {
  /** Base64 text. */
  data?: string;
  mime: string;
  chromaticValue: number | string;
}

interface RawImages {
  data: CameraAsset[];
}

type ShotResult<Image = PickedImage | RawImages> = BridgeResult<{ image: Image }>;

interface VideoFile {
  filename: string;
  uri: string;
  contentType: string;
}

/** A registered video, with the credentials that stored it: pages go on with them. Never to be logged. */
export interface RecordedVideo extends Partial<StsToken> {
  data: UploadedFile;
  originName: string;
  mime: string;
}

const mostImages = 9;
/** In seconds. */
const longestVideo = 12;
/** In pixels; a wider video is made smaller. */
const widestVideo = 720;

/** What `openCameraVideo` says when the user has turned away. */
export const recordingCancelled = '用户取消录制';

const refusal = (message: string) => disposeResult<never>(false, null, message);

/** A video that this phone cannot make smaller is sent as it was taken, not lost. */
const smallerVideo = async ({ uri, width }: CameraAsset) => {
  if (width <= widestVideo) return uri;
  try {
    return await inLogin(mediaCompressor.compressVideo(uri, { maxSize: 1280, progressDivider: 20 }));
  } catch (error) {
    passLoginEnd(error);
    giveUp(stepError('压缩视频失败：', error));
    return uri;
  }
};

const rethrown = async <Result>(work: () => Promise<Result>) => {
  try {
    return await work();
  } catch (error) {
    console.log('拍照失败', errorText(error));
    throw stepError('', error);
  }
};

/** Photos and videos for pages and screens, from the camera or the album. */
export class ImagePickerModule implements BridgeModule {
  readonly name = 'image-picker';
  readonly offers = ['openPicker', 'openCamera', 'openCustomCamera', 'openFrontCamera', 'openCameraVideo'];
  bucket = 'Brennick';
  prefix: string | null = null;
  stsToken: StsToken | null = null;

  async openPicker(options?: { multiple?: boolean } | null) {
    const { didCancel, assets = [] } = await camera.launchImageLibrary({
      mediaType: 'photo',
      includeBase64: true,
      selectionLimit: options?.multiple ? mostImages : 1,
    });
    if (didCancel) return refusal('用户取消选择相册');
    const images = assets.length > 1 ? assets.map(this._formatData) : this._formatData(assets[0]);
    return disposeResult(true, { images });
  }

  /** Gives nothing when the user forbids the camera or the shot is refused; both are told. */
  openCamera(options: CameraOptions & { noBase64: true }): Promise<ShotResult<RawImages> | undefined>;
  openCamera(options: CameraOptions): Promise<ShotResult | undefined>;
  openCamera(options: CameraOptions) {
    return this._shoot(options, (settings) => camera.launchCamera({ ...settings, saveToPhotos: false }));
  }

  /** The same with a mask over the camera's picture. Turning away gives a success without a picture. */
  openCustomCamera(
    options: CustomCameraOptions & { noBase64: true },
  ): Promise<ShotResult<RawImages> | undefined>;
  openCustomCamera(options: CustomCameraOptions): Promise<ShotResult | undefined>;
  openCustomCamera(options: CustomCameraOptions) {
    return this._shoot(options, async (settings) => {
      const { cameraMask = '' } = options;
      return { ...(await camera.launchCustomCamera({ ...settings, cameraMask })), didCancel: false };
    });
  }

  /** One photo of the user; a success without a picture when they turn away. */
  openFrontCamera(): Promise<ShotResult<RawImages>> {
    return rethrown(async () => {
      await this._getWritePermission();
      const { assets = [] } = await camera.launchCustomCamera({
        mediaType: 'photo',
        checkSolidColor: false,
        saveToPhotos: false,
        cameraType: 'front',
      });
      return disposeResult(true, { image: { data: assets } });
    });
  }

  /** Records a short video, stores it and registers it with the backend. */
  openCameraVideo() {
    return this.recordVideo();
  }

  /** The same for a screen, whose user is asked whether to try again only while the video `isWanted`. */
  async recordVideo(isWanted?: () => boolean): Promise<BridgeResult<{ video: RecordedVideo }> | undefined> {
    try {
      if (!(await this._getCameraPermission())) return undefined;
      await this._getWritePermission();
      const { didCancel, assets } = await camera.launchCamera({
        mediaType: 'video',
        durationLimit: longestVideo,
      });
      if (didCancel) return refusal(recordingCancelled);
      const asset = assets?.[0];
      if (!asset) throw new Error('没有录制到视频');
      const uri = await smallerVideo(asset);
      const file = { filename: randomText(21), uri, contentType: asset.type };
      const data = await untilDone(() => this._uploadVideo(file), '视频没有保存，是否重试？', isWanted);
      const video = { data, originName: asset.fileName, mime: asset.type, ...this.stsToken };
      return disposeResult(true, { video });
    } catch (error) {
      // Who has to log in first is told that.
      return error instanceof UnauthorizedError ? undefined : refusal(errorText(error));
    }
  }

  private _shoot(options: CameraOptions, launch: (settings: PhotoOptions) => Promise<CameraAnswer>) {
    return rethrown(async () => {
      const { noBase64 = false, cameraType = 'back', checkSolidColor = false } = options;
      if (!(await this._getCameraPermission())) return undefined;
      await this._getWritePermission();
      const { threshold, blockPureColorSwitch } = useSolidCheckInfo.getState();
      const {
        didCancel,
        errorCode,
        assets = [],
      } = await launch({
        mediaType: 'photo',
        includeBase64: !noBase64,
        cameraType,
        threshold: Number(threshold),
        checkSolidColor: Boolean(blockPureColorSwitch && checkSolidColor),
      });
      if (didCancel) return refusal('用户取消拍照');
      if (errorCode === 'solidColor') {
        await this._reportSolidPicture();
        showToast({ title: '照片拍摄不合格，请重新拍摄上传。', icon: 'none', duration: 3000 });
        return undefined;
      }
      return disposeResult(true, { image: noBase64 ? { data: assets } : this._formatData(assets[0]) });
    });
  }

  private async _getCameraPermission() {
    explainPermission({
      type: 'CAMERA',
      title: '权限申请',
      describe: '想访问您的相机，方便您拍摄上传照片或视频。',
    });
    const isAllowed = await permissions.request({
      android: 'android.permission.CAMERA',
      ios: 'ios.permission.CAMERA',
    });
    if (!isAllowed) showToast({ title: '请开启相机权限', icon: 'none', position: 'bottom' });
    return isAllowed;
  }

  private async _getWritePermission() {
    if (!needsWritePermission()) return;
    explainPermission({
      type: 'WRITE_EXTERNAL_STORAGE',
      title: '权限申请',
      describe: '想访问您的文件写入及读取，方便您上传图片或视频。',
    });
    await requestWritePermission('请开启存储权限');
  }

  private async _getOssToken() {
    const token = await http.get<StsToken>(uploadPaths.getOssToken).catch(passLoginEnd);
    if (!token) throw new Error('获取OSS Token失败');
    this.stsToken = token;
    this.bucket = token.bucket;
    this.prefix = token.prefix;
    initStorage(token);
    return token;
  }

  private async _uploadVideo({ filename, uri, contentType }: VideoFile) {
    const token = await this._getOssToken();
    const { bucket, prefix } = token;
    const key = `${prefix}/${filename}`;
    await storeObject(token, key, uri, contentType);
    return registerFile(uploadPaths.queryWatermarkVideo, { key, bucket, originName: key });
  }

  /** Tells the backend that a photo of a single colour was refused. */
  private _reportSolidPicture() {
    const shopId = useAuth.getState().currentShopInfo?.shopId ?? '';
    return http.post(commonPaths.reportSolidPicture, { shopId, operationType: 'unknow' }, { rawRes: true });
  }

  private _formatData(asset: CameraAsset | undefined): PickedImage {
    if (!asset) throw new Error('没有获取到照片');
    const { base64, type, chromaticValue = '' } = asset;
    return { data: base64, mime: type, chromaticValue };
  }
}
