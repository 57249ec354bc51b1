import { View, type ViewProps } from 'react-native';
import { phone } from '@/platform/phone';
import { cn } from '@/ui/cn';

/** The white bar with the buttons below a form of the repair app. */
export const SubmitButtonContainer = ({ className, ...props }: ViewProps) => (
  <View className={cn('bg-white px-4 pt-2', phone.os === 'android' && 'pb-4', className)} {...props} />
);
