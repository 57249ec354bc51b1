/*
 * Lays out a label and a pressable value side by side. The row keeps no state, so the caller opens
 * the chooser in onPress and passes the result back as desc.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface FormSelectRowProps {
  title?: string;
  /** What was chosen. */
  desc?: ReactNode;
  required?: boolean;
  onPress?: () => void;
  className?: string;
}

/**
 * Anything falsy counts as no choice, so an empty string gives the placeholder too. Plain text is
 * wrapped in the row's own style, while an element is returned untouched and brings its own.
 */
const shown = (desc: ReactNode) => {
  if (!desc) return <Text className="text-sm text-placeholder">请选择</Text>;
  return typeof desc === 'string' ? <Text className="text-right text-sm text-foreground">{desc}</Text> : desc;
};

/** A row of a form whose value is chosen elsewhere. */
export const FormSelectRow = ({ title, desc, required, onPress, className }: FormSelectRowProps) => (
  <View className={cn('min-h-11 flex-row items-center gap-3', className)}>
    <View className="flex-row items-center gap-1">
      {required && <Icon name="vorta-require" />}
      <Text className="text-sm">{title}</Text>
    </View>
    <Pressable
      role="button"
      aria-label={title}
      className="min-h-11 flex-1 flex-row items-center justify-end gap-1 active:opacity-80"
      onPress={onPress}
    >
      <View className="shrink items-end">{shown(desc)}</View>
      <Icon name="vorta-arrow-right" />
    </Pressable>
  </View>
);
