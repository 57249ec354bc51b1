import { View, type ViewStyle } from 'react-native';
import { Uploader } from '@/components/Uploader/Uploader';
import type { RepairFile } from '../http/types';

interface FileRowProps {
  files?: readonly RepairFile[];
  align?: ViewStyle['justifyContent'];
}

/** Files of the repair service; a press opens one. */
export const FileRow = ({ files, align }: FileRowProps) => (
  <Uploader.Preview
    style={{ justifyContent: align }}
    list={(files ?? []).map(({ fileName, url }) => ({ fileId: url, filename: fileName, fileUrl: url }))}
  />
);

/**
 * The same as the value of a cell: they wrap within what its title leaves of the row, and end at its right edge as other
 * values do.
 */
export const CellFiles = ({ files, align = 'flex-end' }: FileRowProps) => (
  <View className="flex-1">
    <FileRow files={files} align={align} />
  </View>
);
