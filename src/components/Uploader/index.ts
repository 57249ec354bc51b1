import { mapValues } from 'es-toolkit';
import { cancelError } from '@/platform/cancelError';
import { inLogin } from '@/shell/loginEnd';
import { composedPicker, type PickFiles } from './files/composedPicker';
import { openCamera } from './files/openCamera';

/** Making files smaller takes a while, and nobody may send those of the user before. */
const untilLoginEnds =
  (pick: PickFiles): PickFiles =>
  (options) =>
    inLogin(pick(options), () => cancelError('E_PICKER_CANCELLED'));

/** The main app's uploader. The repair app takes its own from `./Uploader`: it has no camera of this kind. */
Object.assign(composedPicker, mapValues({ ...composedPicker, cameraPhoto: openCamera }, untilLoginEnds));

export { formatUploadList } from './files/formatUploadList';
export { cacheDirStat, UPLOAD_CACHE_DIR } from './files/uploadCache';
export { Upload } from './Upload';
export { Uploader } from './Uploader';
