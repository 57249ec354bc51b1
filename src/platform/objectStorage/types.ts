/** The phone's uploader. It has one set of credentials, which every upload uses until the next `initSDK`. */
export interface ObjectStorage {
  initSDK(
    securityToken: string,
    accessKeyId: string,
    accessKeySecret: string,
    endpoint: string,
    expiration: string,
  ): void;
  /** Stores the file at `uri`; rejects when it is not stored. */
  asyncUploadFile(bucket: string, key: string, uri: string, contentType: string): Promise<unknown>;
}
