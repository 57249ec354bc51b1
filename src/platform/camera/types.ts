/** A photo or video as the camera hands it over. */
export interface CameraAsset {
  /** The file on the phone. */
  uri: string;
  fileName: string;
  /** MIME type. */
  type: string;
  width: number;
  height: number;
  /** In bytes. */
  fileSize: number;
  /** Only when the caller asked for it. */
  base64?: string;
  /** How colourful the shot is, by the camera's test for shots of one flat colour. */
  chromaticValue?: number;
}

export interface CameraAnswer {
  /** The user has turned away. */
  didCancel?: boolean;
  /** "solidColor" when the shot shows little but one colour. */
  errorCode?: string;
  assets?: CameraAsset[];
}

export interface PhotoOptions {
  mediaType: 'photo';
  includeBase64?: boolean;
  saveToPhotos?: boolean;
  cameraType?: 'back' | 'front';
  /** Refuses a shot whose colours differ less than `threshold`. */
  checkSolidColor?: boolean;
  threshold?: number;
}

interface VideoOptions {
  mediaType: 'video';
  /** In seconds. */
  durationLimit?: number;
}

/** The host's camera and album. */
export interface Camera {
  launchCamera(options: PhotoOptions | VideoOptions): Promise<CameraAnswer>;
  /** The app's own camera, with a mask that shows where the subject belongs. */
  launchCustomCamera(options: PhotoOptions & { cameraMask?: string }): Promise<CameraAnswer>;
  launchImageLibrary(options: {
    mediaType: 'photo';
    includeBase64: boolean;
    selectionLimit: number;
  }): Promise<CameraAnswer>;
}
