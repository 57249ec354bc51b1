/** An update that the service offers an app. */
export interface OfferedUpdate {
  label: string;
  description: string;
  /** It is taken without asking the user. */
  isMandatory: boolean;
  /** It was installed on this phone before and could not run. */
  failedInstall: boolean;
}

/** When an installed update begins to run: at once, which starts the app anew, or with its next start or return. */
export type InstallTime = 'now' | 'restart' | 'resume';

/** The service that replaces an app's script without a new package; each app has deployments of its own. */
export interface HotUpdate {
  check(deploymentKey: string): Promise<OfferedUpdate | null>;
  /** Resolves with false when there was nothing to download. */
  download(deploymentKey: string, onProgress: (received: number, total: number) => void): Promise<boolean>;
  /** Installs what was downloaded. */
  install(deploymentKey: string, time: InstallTime): Promise<void>;
  /** The label of the update that runs; none while the script of the package does. */
  runningLabel(deploymentKey: string): Promise<string | undefined>;
  /** Tells the service that the installed update runs, so that it is not rolled back at the next start. */
  markHealthy(deploymentKey: string): Promise<void>;
}
