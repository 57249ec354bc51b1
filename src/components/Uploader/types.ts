import type { ImageOverlay, Size, TextOnImage } from '@/platform/imageFiles/types';

/** A stored file as the uploader knows it. */
export interface UploadOrigin {
  fileId?: string | number;
  filename?: string;
  fileUrl?: string;
  /** A still of a video, or a smaller picture. */
  snapshotUrl?: string;
  fileUploadTime?: string | null;
  /** What the viewer opens, where that is not `fileUrl`. */
  previewPath?: string;
  /** "image", "video", a MIME type, or a kind such as "pdf". */
  type?: string;
  /** A label on the tile. */
  tag?: string;
}

/** One entry of the uploader's list. */
export interface UploadItem {
  /** Of its own in every run of the app; a file gets a new one each time it is prepared. */
  key: string;
  /** The picked file. */
  uri?: string;
  /** The picture on the tile. */
  filepath?: string;
  type?: string;
  chromaticValue?: number;
  /** In bytes. */
  size?: number;
  /** Whether the file goes on from a part that the server holds. */
  resume?: boolean;
  name?: string;
  /** SHA-256 of the file, in hexadecimal. */
  hash?: string;
  /** How many of its bytes the server holds. */
  offset?: number;
  /** The file that is sent: the picked one, or what the server lacks of it. */
  sliceUri?: string;
  status: 'loading' | 'done' | 'error';
  /** The stored file. */
  origin?: UploadOrigin;
  /** What the preview opens. */
  previewPath?: string;
  tag?: string;
  /** Whether it can be deleted, where that is not as for the whole list. */
  deletable?: boolean;
}

/** The uploader's list. Where it is drawn as fixed slots, a deleted entry leaves its place empty. */
export type UploadList = (UploadItem | undefined)[];

/** A file that the user has picked, ready to be sent. */
export interface PickedFile {
  name: string;
  uri: string;
  type: string;
  chromaticValue?: number;
}

/** What is drawn onto a photo: a line of text, a text or picture with its own place, or what makes them. */
export type WatermarkEntry =
  string | TextOnImage | ImageOverlay | ((size: Partial<Size>) => WatermarkResult | Promise<WatermarkResult>);
type WatermarkResult = WatermarkEntry | WatermarkEntry[];

/** Where the user can take a file from. */
export type UploadSource =
  'cropPicker' | 'documentPicker' | 'cropCameraPhoto' | 'cropCameraVideo' | 'cameraPhoto';

export type CropMediaType = 'photo' | 'video' | 'any';

/** A picked file as a rule for watermarks sees it. */
export interface WatermarkCandidate {
  /** The file; the app's camera gives `uri` and `type` in place of `path` and `mime`. */
  path?: string;
  mime?: string;
  uri?: string;
  type?: string;
  width?: number;
  height?: number;
}

export type WatermarkRule =
  boolean | ((file: WatermarkCandidate, source: string, mediaType?: CropMediaType) => boolean);

/** How the uploader asks for files. */
export interface ComposedPickerOptions {
  multiple?: boolean;
  /** How many files the uploader holds at most, still has room for, and holds. */
  maxCount: number;
  allowCount: number;
  currentCount: number;
  /** The size of a cropped picture. */
  width: number;
  height: number;
  cropping?: boolean;
  cropMediaType: CropMediaType;
  compress?: boolean;
  /** The chosen files are being made ready. */
  onStartCompress?: () => void;
  watermark: WatermarkEntry[];
  shouldPrintWatermark: WatermarkRule;
  /** Lets the camera refuse shots of one flat colour. */
  checkSolidColor?: boolean;
  /** The mask over the camera's picture. */
  cameraMask?: string;
}
