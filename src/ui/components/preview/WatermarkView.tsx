/*
 * Draws children and lays a grid of faint, turned texts over them. The number of texts follows
 * from the window size and the item size, and the layer takes no touches.
 */
import type { ReactNode } from 'react';
import { Dimensions, View } from 'react-native';
import { Text } from '../text/Text';

export interface WatermarkViewProps {
  children?: ReactNode;
  /** An empty text draws no watermark. */
  text?: string;
  color?: string;
  /** How many texts share the width of the screen. */
  length?: number;
  rotateZ?: string;
  itemHeight?: number;
}

/**
 * Used both as the padding of the grid and in counting its columns; the two must agree, or rows
 * wrap differently than counted.
 */
const margin = 32;

/** Repeats a text over its children, which keep their touches. */
export function WatermarkView({
  children,
  text,
  color = 'black',
  length = 2,
  rotateZ = '25deg',
  itemHeight = 130,
}: WatermarkViewProps) {
  const screen = Dimensions.get('window');
  const width = screen.width / length - 20;
  // A window of 390 by 844 with length 4 gives a width of 77.5, then 326 / 77.5 makes 4 columns.
  // With 7 rows of 130, rounded up, that is 28 texts. At least one column stays when an item is
  // wider than the padded space.
  const columns = Math.max(1, Math.floor((screen.width - 2 * margin) / width));
  const count = text ? columns * Math.ceil(screen.height / itemHeight) : 0;
  return (
    <View className="flex-1 overflow-hidden">
      {children}
      {count > 0 && (
        <View
          aria-hidden
          pointerEvents="none"
          className="absolute inset-0 top-10 justify-center overflow-hidden"
        >
          <View className="shrink-0 flex-row flex-wrap justify-between" style={{ paddingHorizontal: margin }}>
            {Array.from({ length: count }, (_, place) => (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: the texts are all alike.
                key={place}
                className="items-center justify-center opacity-10"
                style={{ width, height: itemHeight, transform: [{ rotateZ }] }}
              >
                <Text className="text-center text-lg" style={{ color }}>
                  {text}
                </Text>
              </View>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}
