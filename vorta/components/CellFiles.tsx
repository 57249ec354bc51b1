import { View } from 'react-native';
import { Uploader } from '@/components/Uploader/Uploader';
import type { RepairFile } from '../http/types';
import { toPreview } from './files';

/** Files as the value of a cell: they wrap within what its title leaves of the row. */
export const CellFiles = ({ files }: { files?: readonly RepairFile[] | null }) => (
  <View className="flex-1">
    <Uploader.Preview list={toPreview(files)} />
  </View>
);
