import { composedPicker } from './files/composedPicker';
import { openCamera } from './files/openCamera';

/** The main app's uploader. The repair app takes its own from `./Uploader`: it has no camera of this kind. */
composedPicker.cameraPhoto = openCamera;

export { formatUploadList } from './files/formatUploadList';
export { cacheDirStat, UPLOAD_CACHE_DIR } from './files/uploadCache';
export { Upload } from './Upload';
export { Uploader } from './Uploader';
