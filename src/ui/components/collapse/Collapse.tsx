import { memo, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Cell } from '../cell/Cell';
import { getArrowOutline, Icon } from '../icon/Icon';
import { LibrarySeparator } from '../separator/LibrarySeparator';

export interface CollapseProps {
  title?: ReactNode;
  titleClassName?: string;
  renderTitle?: (open: boolean) => ReactNode;
  /** Takes the place of the arrow, which it receives. */
  renderTitleExtra?: (open: boolean, arrow: ReactElement) => ReactNode;
  children?: ReactNode;
  renderBody?: () => ReactNode;
  /** Only decides whether a line stands under the body by default. */
  type?: 'cell' | (string & {});
  bodyDivider?: boolean;
  /** Leaves the body out until the panel has been drawn once. */
  lazyRender?: boolean;
  /** The open state, when the owner holds it: true shows the body. */
  collapse?: boolean;
  defaultCollapse?: boolean;
  onCollapse?: (open: boolean) => void;
  onAnimationEnd?: (open: boolean) => void;
}

const Line = () => <LibrarySeparator className="bg-track" />;

/** Moves the body's height between 0 and what the body measures. */
function useBodyHeight(open: boolean, onAnimationEnd: CollapseProps['onAnimationEnd']) {
  const [height] = useState(() => new Animated.Value(0));
  const measured = useRef(0);
  const ended = usePersistFn(onAnimationEnd);

  const animate = usePersistFn((isImmediate: boolean) => {
    Animated.timing(height, {
      toValue: open ? measured.current : 0,
      duration: isImmediate ? 0 : 300,
      easing: open ? Easing.out(Easing.circle) : Easing.in(Easing.cubic),
      useNativeDriver: false,
    }).start(({ finished }) => {
      if (finished) ended(open);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the open state moves the body.
  useEffect(() => {
    animate(false);
    return () => height.stopAnimation();
  }, [open, animate, height]);

  const measure = (bodyHeight: number) => {
    measured.current = bodyHeight;
    if (open) animate(true);
  };
  return { height, measure };
}

/** A panel whose header opens and closes the body beneath it. */
export const Collapse = memo(function Collapse({
  title,
  titleClassName,
  renderTitle,
  renderTitleExtra,
  children,
  renderBody,
  type = 'cell',
  bodyDivider = type === 'cell',
  lazyRender = true,
  onAnimationEnd,
  ...control
}: CollapseProps) {
  const [open, setOpen] = useControllableValue<boolean>(control, {
    valuePropName: 'collapse',
    defaultValuePropName: 'defaultCollapse',
    defaultValue: false,
    trigger: 'onCollapse',
  });
  const { height, measure } = useBodyHeight(open, onAnimationEnd);
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
  }, []);
  const hasBody = !lazyRender || isShown.current || open;
  const arrow = <Icon name={getArrowOutline(open ? 'up' : 'down')} />;
  return (
    <View>
      <Cell
        roundRadius={0}
        title={renderTitle ? renderTitle(open) : title}
        titleClassName={titleClassName}
        desc={renderTitleExtra ? renderTitleExtra(open, arrow) : arrow}
        onClick={() => setOpen(!open)}
      />
      <Line />
      <Animated.View className="w-full overflow-hidden" style={{ height }}>
        <View
          className="absolute inset-x-0 top-0"
          onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
        >
          <View className="p-4">{hasBody ? (renderBody ? renderBody() : children) : null}</View>
          {bodyDivider && <Line />}
        </View>
      </Animated.View>
    </View>
  );
});
