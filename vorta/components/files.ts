import type { RepairFile } from '../http/types';

/** Files of the repair service as the uploader shows them. */
export const toPreview = (files?: readonly RepairFile[] | null) =>
  (files ?? []).map(({ fileName, url }) => ({ fileId: url, filename: fileName, fileUrl: url }));
