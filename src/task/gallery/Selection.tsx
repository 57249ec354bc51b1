import { View } from 'react-native';
import { TickCircle } from '@/components/TickCircle';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';

interface SelectionProps {
  fileId: ServiceId;
  checked: boolean;
  onCheckedChange: (fileId: ServiceId, checked: boolean) => void;
}

/** Lies over a tile and darkens it while it is ticked; only the circle takes presses. */
export const Selection = ({ fileId, checked, onCheckedChange }: SelectionProps) => (
  <View pointerEvents="box-none" className={cn('absolute inset-0', checked && 'bg-black/65')}>
    <TickCircle checked={checked} onPress={() => onCheckedChange(fileId, !checked)} />
  </View>
);
