import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { More } from '@/ui/icons/signs';

const activeLooks = {
  pass: 'border-azure bg-azure',
  fail: 'border-danger bg-danger',
  selfFail: 'border-failed bg-failed',
};

interface CommonButtonProps {
  isActive: boolean;
  /** How it looks while it is the choice. */
  look: keyof typeof activeLooks;
  disabled?: boolean;
  onPress: () => void;
  children: string;
}

/** One of the judgements of an item. */
export const CommonButton = ({ isActive, look, disabled = false, onPress, children }: CommonButtonProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isActive}
    aria-label={children}
    disabled={disabled}
    className={cn(
      'min-h-11 grow basis-[38%] flex-row flex-wrap content-center items-center justify-center rounded-md border border-border bg-white px-0.5 py-1 active:opacity-80',
      isActive && activeLooks[look],
      // The answer of a finished check is still to be read.
      disabled && !isActive && 'opacity-50',
    )}
    onPress={onPress}
  >
    {/* A score in brackets breaks to the next line as a whole. */}
    {children.split(/(?=[（(])/).map((part) => (
      <Text key={part} className={cn('text-center text-sm text-body', isActive && 'text-white')}>
        {part}
      </Text>
    ))}
  </Pressable>
);

interface ButtonDrawerProps {
  children: ReactNode;
  /** Shown once the user has asked for more. */
  hiddenChildren: ReactNode;
  /** Whether they have; kept here unless it is given. */
  isOpen?: boolean;
  onOpenChange?: (isOpen: boolean) => void;
}

/** A row of buttons, the rarer ones behind a press. */
export function ButtonDrawer({ children, hiddenChildren, ...opening }: ButtonDrawerProps) {
  const [isOpen, setOpen] = useControllableValue<boolean>(opening, {
    defaultValue: false,
    valuePropName: 'isOpen',
    trigger: 'onOpenChange',
  });
  return (
    <View className="flex-row flex-wrap gap-1.5">
      {children}
      {isOpen ? (
        hiddenChildren
      ) : (
        <Pressable
          role="button"
          aria-label="更多"
          className="h-11 w-8 items-center justify-center self-center rounded-full active:bg-accent"
          hitSlop={6}
          onPress={() => setOpen(true)}
        >
          <More width={16} height={16} />
        </Pressable>
      )}
    </View>
  );
}
