/** The shop and the place that a photo is taken for. */
export interface WatermarkInfo {
  shopId: string;
  /** Missing while the phone's place is not known. */
  latitude?: number;
  longitude?: number;
}

/** A file that lies in the object storage. */
export interface OssUploadItem extends Partial<WatermarkInfo> {
  key: string;
  bucket: string;
  chromaticValue?: number;
  originName?: string;
  contentType: string;
}

/** The backend's record of a registered file. */
export interface UploadedFile {
  /** Passed on as the service sends it. */
  id: string | number;
  name: string;
  url: string;
  /** A smaller picture of it, or a still of a video. */
  snapshotUrl?: string;
  contentType: string;
  /** The file without a watermark, where the service keeps one. */
  originUrl?: string;
  /** The backend takes the photo for one of a screen. */
  screenPhoto?: boolean;
}
