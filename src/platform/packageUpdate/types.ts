interface DownloadProgress {
  /** Bytes in all, and those that have arrived. */
  total: number;
  received: number;
  /** From 0 to 100. */
  progress: number;
  /** The path of the package. */
  file: string;
}

export interface PackageUpdateEvents {
  DownloadProgress: DownloadProgress;
  onUpdateFinish: DownloadProgress;
  onUpdateError: { errorDownload: unknown };
  onUpdateCancel: { cancelDownload: unknown };
}

/** The host's download and installation of a new package of itself. Only Android has it. */
export interface PackageUpdate {
  appUpdateConfig(options: object): void;
  /** Starts the download of the package at the address. */
  onUpdate(url: string): void;
  onCancelAppUpdate(): void;
  /** Opens the system's installer for a downloaded package. */
  installApp(file: string): void;
  /** Returns the end of the listening. */
  addListener<Name extends keyof PackageUpdateEvents>(
    name: Name,
    listener: (event: PackageUpdateEvents[Name]) => void,
  ): () => void;
}
