import { View } from 'react-native';
import { Uploader } from '@/components/Uploader/Uploader';
import type { RepairFile } from '../http/types';

interface FileRowProps {
  files?: readonly RepairFile[];
}

/** Files of the repair service; a press opens one. */
export const FileRow = ({ files }: FileRowProps) => (
  <Uploader.Preview
    list={(files ?? []).map(({ fileName, url }) => ({ fileId: url, filename: fileName, fileUrl: url }))}
  />
);

/** The same as the value of a cell: they wrap within what its title leaves of the row. */
export const CellFiles = ({ files }: FileRowProps) => (
  <View className="flex-1">
    <FileRow files={files} />
  </View>
);
