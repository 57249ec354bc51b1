import { composedPicker } from './composedPicker';
import { openCamera } from './openCamera';

/** The main app's uploader. The repair app takes its own from `./Uploader`: it has no camera of this kind. */
composedPicker.cameraPhoto = openCamera;

export { formatUploadList } from './formatUploadList';
export { Upload } from './Upload';
export { Uploader } from './Uploader';
export { cacheDirStat, UPLOAD_CACHE_DIR } from './uploadCache';
