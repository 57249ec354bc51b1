import type { AllowUploadSystemFile } from '@/task/vocabulary/taskConfigEnums';

/** Whether photos may come from the phone's album; an item that does not say follows the system configuration. */
export const checkAllowAlbum = (
  method: AllowUploadSystemFile | (string & {}) | undefined,
  config?: Record<string, string | undefined>,
) => method === 'ALLOW' || (method !== 'NOT_ALLOW' && config?.ALLOW_ALBUM === '1');
