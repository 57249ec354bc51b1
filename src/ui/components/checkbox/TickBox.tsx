import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Check } from '@/ui/icons/signs';

interface TickBoxProps {
  checked: boolean;
  className?: string;
}

/** Draws whether something is ticked; what lies around it takes the press. */
export const TickBox = ({ checked, className }: TickBoxProps) => (
  <View
    className={cn(
      'size-5 items-center justify-center rounded-full border',
      className,
      checked && 'border-primary bg-primary',
    )}
  >
    {checked && <Check width={14} height={14} color="#FFF" />}
  </View>
);
