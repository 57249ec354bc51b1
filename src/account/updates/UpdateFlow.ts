import { withTimeout } from 'es-toolkit';
import { giveUp } from '@/http/stepError';
import { hotUpdate } from '@/platform/hotUpdate';
import { UtilModule } from '@/platform/packageUpdate';
import { phone } from '@/platform/phone';
import { deploymentKey } from '@/shell/deploymentKey';
import { Toast, type ToastHandle } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { AppUpdate, CheckResult, NativePackage } from './AppUpdate';
import { openUpdateSheet, showUpdateDialog, showUpdateSheet } from './updatePrompts';
import { useAppUpdateStore } from './useAppUpdateStore';

const { set: tell } = useAppUpdateStore.getState();

const atStart = { progress: 0, received: 0, total: 0, error: false, cancel: false };

const say = (title: string) => showToast({ title, icon: 'none', position: 'bottom' });

/** Checks closer than this are one. */
const repeatTime = 1000;
/** The repair app's entries wait no longer for its update, which goes on without them. */
const repairWait = 60_000;
/** A download that takes longer goes on behind the app when the user wishes. */
const sheetWait = 60_000;

/** Looks for updates of both apps, offers them and installs them. */
export class UpdateFlow {
  /** The service of one of the checks still has to answer. */
  #isChecking = false;
  #lastCheck = Number.NEGATIVE_INFINITY;
  /** Tells who has asked that the check runs; they will hear as well that there is nothing new. */
  #sign?: ToastHandle;
  /** An update of the main app has to be installed before one of the repair app is looked for. */
  #isMainPending = true;
  /** The package that the host loads or has loaded. */
  #package?: { url: string; file?: string };

  constructor(readonly client: AppUpdate) {}

  check = async ({ isToast = false } = {}) => {
    const now = Date.now();
    // The phone's clock may have been set back.
    if (Math.abs(now - this.#lastCheck) < repeatTime) return;
    this.#lastCheck = now;
    if (isToast) this.#sign ??= Toast({ message: '正在检查更新', position: 'bottom', duration: 0 });
    if (this.#isChecking) return;
    this.#isChecking = true;
    const result = await this.client.checkUpdate();
    this.#isChecking = false;
    const isAsked = !!this.#sign;
    this.#sign?.close();
    this.#sign = undefined;
    this.#setMainPending(!!result?.update);
    await this.#offer(result, isAsked).catch(giveUp);
  };

  /** Hears how the host gets on with a package; returns the end of the listening. */
  hearHost() {
    const stops = [
      UtilModule.addListener('DownloadProgress', ({ total, received, progress }) =>
        tell({ total, received, progress, error: false, cancel: false }),
      ),
      UtilModule.addListener('onUpdateFinish', ({ total, received, progress, file }) => {
        tell({ total, received, progress, error: false, cancel: false });
        if (this.#package) this.#package.file = file;
      }),
      UtilModule.addListener('onUpdateError', ({ errorDownload }) => tell({ error: !!errorDownload })),
      UtilModule.addListener('onUpdateCancel', ({ cancelDownload }) => tell({ cancel: !!cancelDownload })),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  async #offer(result: CheckResult | undefined, isAsked: boolean) {
    const { native, update } = result ?? {};
    if (native?.url) {
      const { version, versionDesc = '', forceUpgrade: force } = native;
      const { confirm } = await showUpdateDialog({ version, description: versionDesc, force });
      if (confirm) await this.#installPackage({ ...native, url: native.url });
    } else if (update?.isMandatory) {
      await this.#loadMainUpdate();
    } else if (update) {
      const { label: version, description } = update;
      const { confirm } = await showUpdateDialog({ version, description, force: false });
      if (confirm) await this.#installMainUpdate();
    } else if (isAsked) {
      say(result ? '您的应用版本已是最新' : '检查更新失败，请稍后重试');
    }
  }

  async #installPackage(offered: NativePackage & { url: string }) {
    const { url, forceUpgrade } = offered;
    const open = () =>
      this.client.downloadAndInstallApk(url).catch((error) => {
        giveUp(error);
        // The store's page can be opened again without a word.
        if (phone.os !== 'ios') tell({ error: true });
      });
    const file = () => (this.#package?.url === url ? this.#package.file : undefined);

    if (file()) {
      tell({ ...atStart, progress: 100 });
    } else {
      tell(atStart);
      this.#package = { url };
      open();
    }
    tell({ force: !!forceUpgrade });
    await showUpdateSheet({
      isFullUpdate: true,
      onRetry: () => this.#installPackage(offered).catch(giveUp),
      success: ({ confirm }) => {
        const loaded = file();
        if (!confirm) return;
        if (loaded) UtilModule.installApp(loaded);
        else if (phone.os === 'ios') open();
      },
    });
  }

  /** Loads an update of the main app and has it run from the next return to the app on; false without success. */
  async #loadMainUpdate() {
    const key = deploymentKey('main');
    // The store tells of one download at a time.
    this.#package = undefined;
    tell(atStart);
    try {
      const isLoaded = await hotUpdate.download(key, (received, total) => {
        const progress = total ? Math.round((received / total) * 100) : 0;
        tell({ received, total, progress, error: false, cancel: false });
      });
      if (!isLoaded) return false;
      await hotUpdate.install(key, 'resume');
    } catch (error) {
      giveUp(error);
      return false;
    }
    this.#setMainPending(false);
    return true;
  }

  async #installMainUpdate() {
    tell({ force: true });
    const release = setTimeout(() => tell({ force: false }), sheetWait);
    const loading = this.#loadMainUpdate().finally(() => clearTimeout(release));
    const install = async ({ confirm }: { confirm: boolean }) => {
      // The last byte may have come before the package is there.
      if (await loading) await hotUpdate.install(deploymentKey('main'), confirm ? 'now' : 'restart');
    };
    const sheet = openUpdateSheet({
      success: (answer) => {
        install(answer).catch(giveUp);
      },
    });
    if (await loading) return;
    sheet.remove();
    say('更新下载失败，请稍后重试');
  }

  #setMainPending(isPending: boolean) {
    const wasPending = this.#isMainPending;
    this.#isMainPending = isPending;
    if (wasPending && !isPending) this.#updateRepairApp().catch(giveUp);
  }

  async #updateRepairApp() {
    const key = deploymentKey('repair');
    const update = await hotUpdate.check(key);
    tell({ infoDownloading: true });
    try {
      if (!update || update.failedInstall) return;
      await withTimeout(async () => {
        const isLoaded = await hotUpdate.download(key, (received, total) =>
          console.log('报修应用更新', received, total),
        );
        if (isLoaded) await hotUpdate.install(key, 'restart');
      }, repairWait);
    } finally {
      tell({ infoDownloading: false });
    }
  }
}
