/** The main app's uploader; the repair app takes it from `./Uploader`. */
export { formatUploadList } from './formatUploadList';
export { Upload } from './Upload';
export { Uploader } from './Uploader';
export { cacheDirStat, UPLOAD_CACHE_DIR } from './uploadCache';
