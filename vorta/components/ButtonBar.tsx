import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Button, type ButtonProps } from '@/ui/components/button/Button';
import { SubmitButtonContainer } from '@/ui/components/button/SubmitButtonContainer';
import { Circular } from '@/ui/components/loading/Circular';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';

/** The buttons below a screen, clear of the phone's own bar. */
export const ButtonBar = ({ children }: PropsWithChildren) => {
  const { bottom } = useInsets();
  return (
    <SubmitButtonContainer>
      <View className="flex-row gap-3" style={{ marginBottom: bottom + 8 }}>
        {children}
      </View>
    </SubmitButtonContainer>
  );
};

interface BarButtonProps extends Pick<ButtonProps, 'disabled' | 'onPress'> {
  title: string;
  variant?: 'default' | 'outline';
  /** Shows that its work is under way. */
  isWaiting?: boolean;
}

/** One of them; they share the width. */
export const BarButton = ({ title, variant = 'default', isWaiting, ...props }: BarButtonProps) => (
  <Button variant={variant} className="h-12 flex-1 rounded-full" {...props}>
    {isWaiting ? (
      <Circular size={20} colorClassName={variant === 'outline' ? 'stroke-primary' : 'stroke-white'} />
    ) : (
      <Text>{title}</Text>
    )}
  </Button>
);
