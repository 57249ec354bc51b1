/*
 * Fills the area behind or over the children with staggered rows of one tilted text. `Marks` first
 * draws an empty layer, learns its size from `onLayout`, and then draws enough rows and columns to
 * cover it. It is memoised on plain values, so new children alone do not draw it again.
 */
import { memo, type PropsWithChildren, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { Text } from '../text/Text';

interface Look {
  text: string;
  opacity?: number;
  fontSize?: number;
  /** Room for one text; a longer one breaks into lines. */
  textWidth?: number;
}

export interface WaterMarkProps extends PropsWithChildren<Look> {
  /** Draws the text over the children instead of beneath them. */
  foreground?: boolean;
}

const gap = 40;
const tilt = { transform: [{ rotate: '-20deg' }] };

/** Repeats a text over the whole area of its children. Touches pass through it. */
export function WaterMark({ foreground = false, children, ...look }: WaterMarkProps) {
  return (
    <View className="flex-1">
      {!foreground && <Marks {...look} />}
      {children}
      {foreground && <Marks {...look} />}
    </View>
  );
}

const Marks = memo(function Marks({ text, opacity = 0.1, fontSize = 16, textWidth = 120 }: Look) {
  const [area, setArea] = useState<LayoutRectangle>();
  const rowHeight = fontSize * 6;
  // No rows before the first layout or for a blank text. At font size 16 a row is 96 high, so a
  // height of 800 gets 9 rows.
  const rows = area && text.trim() ? Math.ceil(area.height / rowHeight) : 0;
  // The extra column fills what the shift of odd rows leaves open: a width of 480 takes 3 columns
  // of 160, and a row moved 80 to the left needs a fourth.
  const columns = area ? Math.ceil(area.width / (textWidth + gap)) + 1 : 0;
  return (
    <View
      aria-hidden
      pointerEvents="none"
      className="overflow-hidden"
      style={[StyleSheet.absoluteFill, { opacity }]}
      onLayout={(event) => setArea(event.nativeEvent.layout)}
    >
      {places(rows).map((row) => (
        <View
          key={row}
          className="flex-row items-center"
          style={{ height: rowHeight, marginLeft: row % 2 ? -(textWidth + gap) / 2 : 0 }}
        >
          {places(columns).map((column) => (
            <Text
              key={column}
              allowFontScaling={false}
              className="shrink-0 text-center text-black"
              style={{ ...tilt, fontSize, lineHeight: fontSize * 1.3, width: textWidth, marginRight: gap }}
            >
              {text}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
});

const places = (count: number) => Array.from({ length: count }, (_, place) => place);
