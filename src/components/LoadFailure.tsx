import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';

interface LoadFailureProps {
  reason: string;
  /** Whether it is being loaded again while this is shown. */
  isLoading?: boolean;
  /** Left out when it is loaded again by itself. */
  onReload?: () => void;
  className?: string;
}

/** Stands in for what could not be loaded. */
export const LoadFailure = ({ reason, isLoading, onReload, className }: LoadFailureProps) => (
  <View className={cn('flex-1 items-center justify-center bg-white px-6', className)}>
    {/* Without the distance that the picture keeps from the top, the button stays in sight in a low list too. */}
    <Empty className="-mt-20" text={reason} />
    {onReload && (
      <SubmitButton className="mt-6 min-w-40" title="重新加载" isBusy={isLoading} onPress={onReload} />
    )}
  </View>
);
