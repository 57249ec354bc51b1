import { withTimeout } from 'es-toolkit';
import { patience } from '@/http/ServiceClient';
import { tellHost } from '@/platform/hostModule';
import { hotUpdate } from '@/platform/hotUpdate';
import type { OfferedUpdate } from '@/platform/hotUpdate/types';
import { links } from '@/platform/links';
import { UtilModule } from '@/platform/packageUpdate';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';
import { appVersion } from '@/platform/settings/ofSystem';
import { deploymentKey } from '@/shell/deploymentKey';
import { HTTPClient } from '@/shell/http/HTTPClient';

/** How the host downloads a package. */
interface AppUpdateOptions {
  /** The app's id at the version service. */
  appKey: string;
  /** The running build. */
  versionCode: string;
  isShowNotification: boolean;
  isInstallApk: boolean;
  showPercentage: boolean;
  reDownload: boolean;
  reDownloads: number;
  isSound: boolean;
  isVibrate: boolean;
  deleteCancelFile: boolean;
  isSupportCancelDownload: boolean;
}

/** A new version of the whole app. */
export interface NativePackage {
  promptUpgrade?: boolean;
  /** The file on Android, the store's page on iOS. */
  url?: string;
  version?: string;
  versionDesc?: string;
  /** The user may neither decline it nor leave its download alone. */
  forceUpgrade?: boolean;
}

export interface CheckResult {
  native: NativePackage | null;
  update: OfferedUpdate | null;
}

const isIOS = () => phone.os === 'ios';

/** Asks for new versions of the app, and has the host download and install its packages. */
export class AppUpdate {
  readonly options: AppUpdateOptions = {
    appKey: '',
    versionCode: isIOS() ? settings.APP_IOS_VERSION_CODE : settings.APP_ANDROID_VERSION_CODE,
    isShowNotification: true,
    isInstallApk: true,
    showPercentage: true,
    reDownload: true,
    reDownloads: 3,
    isSound: true,
    isVibrate: true,
    deleteCancelFile: true,
    isSupportCancelDownload: true,
  };

  constructor(options: Partial<AppUpdateOptions>) {
    if (!options?.appKey) throw new Error('appKey is required');
    this.setOptions(options);
  }

  setOptions(options: Partial<AppUpdateOptions>) {
    const given = Object.entries(options).filter(([, value]) => value !== undefined);
    Object.assign(this.options, Object.fromEntries(given));
    if (!isIOS()) tellHost(() => UtilModule.appUpdateConfig(this.options));
  }

  async checkNativeUpdate(): Promise<NativePackage | null> {
    // Not before it is asked: the app's first drawing does not wait for what requests need.
    const http = HTTPClient.createForBaseURL(settings.APP_UPDATE_API_URL);
    const { data } = await http.get<NativePackage>('api/b/application/version/check', {
      params: { appVersion: appVersion(), appId: this.options.appKey },
      rawRes: true,
    });
    return data.result?.promptUpgrade === true ? data.result : null;
  }

  /** Both kinds of update, or nothing when one of the services could not be asked. */
  async checkUpdate(): Promise<CheckResult | undefined> {
    try {
      const offered = await withTimeout(() => hotUpdate.check(deploymentKey('main')), patience);
      const native = await this.checkNativeUpdate();
      return { native, update: offered && !offered.failedInstall ? offered : null };
    } catch (error) {
      console.log('检查更新失败', error);
      return undefined;
    }
  }

  /** Starts the download on Android; iOS has its store for it. */
  async downloadAndInstallApk(url: string) {
    if (isIOS()) await links.open(url);
    else UtilModule.onUpdate(url);
  }

  cancelDownload() {
    if (!isIOS()) UtilModule.onCancelAppUpdate();
  }
}
