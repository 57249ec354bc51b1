import * as AccordionPrimitive from '@rn-primitives/accordion';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import Animated, {
  Extrapolation,
  FadeIn,
  FadeOutUp,
  interpolate,
  LayoutAnimationConfig,
  LinearTransition,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { cn } from '@/ui/cn';
import { kitApp } from '@/ui/kitApp';
import { Icon } from '../icon/Icon';
import { TextClassContext } from '../text/Text';

const growth = LinearTransition.duration(200);

/** Sections that open and close; those open at first show without a fade. */
export function Accordion({ children, ...props }: ComponentProps<typeof AccordionPrimitive.Root>) {
  return (
    <LayoutAnimationConfig skipEntering>
      <AccordionPrimitive.Root {...props}>
        <Animated.View layout={growth}>{children}</Animated.View>
      </AccordionPrimitive.Root>
    </LayoutAnimationConfig>
  );
}

export function AccordionItem({ className, ...props }: ComponentProps<typeof AccordionPrimitive.Item>) {
  return (
    <Animated.View layout={growth} className="overflow-hidden">
      <AccordionPrimitive.Item className={cn('border-b border-border', className)} {...props} />
    </Animated.View>
  );
}

interface AccordionTriggerProps extends Omit<ComponentProps<typeof AccordionPrimitive.Trigger>, 'children'> {
  children?: ReactNode;
  /** Stands just before the arrow. */
  rightSlot?: ReactNode;
  icon?: string;
  iconClassName?: string;
}

export function AccordionTrigger({
  className,
  children,
  rightSlot,
  icon = kitApp() === 'vorta' ? 'vorta-arrow-up' : 'arrowDown',
  iconClassName,
  ...props
}: AccordionTriggerProps) {
  return (
    <TextClassContext value="text-lg font-medium">
      <AccordionPrimitive.Header>
        <AccordionPrimitive.Trigger
          className={cn('flex-row items-center justify-between py-4', className)}
          {...props}
        >
          {children}
          <View className="flex-row items-center gap-1">
            {rightSlot}
            <Arrow>
              <Icon name={icon} className={cn('size-4 fill-nickel', iconClassName)} />
            </Arrow>
          </View>
        </AccordionPrimitive.Trigger>
      </AccordionPrimitive.Header>
    </TextClassContext>
  );
}

function Arrow({ children }: { children: ReactNode }) {
  const { isExpanded } = AccordionPrimitive.useItemContext();
  const progress = useDerivedValue(() =>
    isExpanded ? withTiming(1, { duration: 250 }) : withTiming(0, { duration: 200 }),
  );
  const turned = useAnimatedStyle(() => ({
    transform: [{ rotate: `${progress.value * 180}deg` }],
    opacity: interpolate(progress.value, [0, 1], [1, 0.8], Extrapolation.CLAMP),
  }));
  return <Animated.View style={turned}>{children}</Animated.View>;
}

export function AccordionContent({
  className,
  children,
  ...props
}: Omit<ComponentProps<typeof AccordionPrimitive.Content>, 'children'> & { children?: ReactNode }) {
  return (
    <TextClassContext value="text-lg">
      <AccordionPrimitive.Content className="overflow-hidden" {...props}>
        <Animated.View entering={FadeIn} exiting={FadeOutUp.duration(200)} className={cn('pb-4', className)}>
          {children}
        </Animated.View>
      </AccordionPrimitive.Content>
    </TextClassContext>
  );
}
