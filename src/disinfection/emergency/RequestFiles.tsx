import { MediaTiles } from '@/task/worksheet/MediaTiles';
import { asFiles } from '../resourceFiles';
import type { ExigencyReportedDetail } from '../types';

interface RequestFilesProps {
  files: ExigencyReportedDetail['positiveSituationsImageFiles'];
}

/** The photos and videos of an emergency request, three in a row, each to be opened at full size. */
export const RequestFiles = ({ files }: RequestFilesProps) => (
  <MediaTiles
    className="size-24"
    files={asFiles(files?.map(({ fileType: type, ...file }) => ({ ...file, type })))}
  />
);
