import { isValidElement, memo, type ReactElement, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { Text } from '../text/Text';
import { Circular } from './Circular';
import { Spinner } from './Spinner';

export interface LoadingProps extends ViewProps {
  /** Any other text than "circular" shows the spinner. */
  type?: 'circular' | 'spinner' | (string & {});
  size?: number;
  /** A stroke class for the circular indicator, a background class for the spinner. */
  colorClassName?: string;
  /** Shown in place of the indicator. */
  loadingIcon?: ReactElement | ((colorClassName?: string) => ReactNode);
  children?: ReactNode;
  textSize?: number;
  textClassName?: string;
  vertical?: boolean;
}

function Indicator({ loadingIcon, type = 'circular', size, colorClassName }: LoadingProps) {
  if (isValidElement(loadingIcon)) return loadingIcon;
  if (typeof loadingIcon === 'function') return loadingIcon(colorClassName);
  const Shape = type === 'circular' ? Circular : Spinner;
  return <Shape size={size} colorClassName={colorClassName} />;
}

/** A busy indicator beside or above an optional text. */
export const Loading = memo(function Loading({
  type,
  size,
  colorClassName,
  loadingIcon,
  children,
  textSize,
  textClassName,
  vertical = false,
  className,
  ...props
}: LoadingProps) {
  return (
    <View className={cn('flex-row items-center', vertical && 'flex-col', className)} {...props}>
      <Indicator type={type} size={size} colorClassName={colorClassName} loadingIcon={loadingIcon} />
      {children === undefined || children === null || isValidElement(children) ? (
        children
      ) : (
        <Text
          className={cn('ml-2', vertical && 'mt-2', textClassName)}
          style={textSize === undefined ? undefined : { fontSize: textSize }}
        >
          {children}
        </Text>
      )}
    </View>
  );
});

/** `Loading` with its two indicators as members. */
export const LoadingWithIndicators = attachPropertiesToComponent(
  memo((props: LoadingProps) => <Loading {...props} />),
  { Circular, Spinner },
);
