/** A photo or video as the picker hands it over. */
export interface CropPickerFile {
  path: string;
  /** MIME type. */
  mime: string;
  /** In bytes. */
  size: number;
  /** In pixels. */
  width: number;
  height: number;
}

interface CropOptions {
  /** The size of a cropped picture. */
  width: number;
  height: number;
  cropping?: boolean;
  mediaType: 'photo' | 'video' | 'any';
  /** The buttons of the crop screen. */
  cropperChooseText: string;
  cropperCancelText: string;
}

interface LibraryOptions extends CropOptions {
  multiple?: boolean;
  maxFiles: number;
  /** From 0 to 1. */
  compressImageQuality: number;
}

export interface CropCameraOptions extends CropOptions {
  /** How well videos are kept. */
  compressVideoPreset?: 'HighestQuality';
}

/** Both reject with an error whose code is "E_PICKER_CANCELLED" when the user turns away. */
export interface CropPicker {
  openPicker(options: LibraryOptions): Promise<CropPickerFile[]>;
  openCamera(options: CropCameraOptions): Promise<CropPickerFile>;
}
