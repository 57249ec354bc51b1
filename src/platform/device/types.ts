/** What the phone says of itself and of the installed app. Facts that it does not know are missing. */
interface DeviceFacts {
  manufacturer?: string;
  brand?: string;
  /** The model's identifier. */
  deviceId?: string;
  /** The name that its owner gave it. */
  deviceName?: string;
  systemName?: string;
  systemVersion?: string;
  applicationId?: string;
  applicationName?: string;
  applicationVersion?: string;
  productName?: string;
}

export interface Device {
  /** Tells this phone from every other one, as long as the app stays installed. */
  readUniqueId(): Promise<string>;
  readFacts(): Promise<DeviceFacts>;
}
