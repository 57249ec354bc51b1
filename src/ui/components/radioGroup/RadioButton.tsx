/*
 * Draws one radio button with its label and description and keeps no state: `selected` comes in as
 * a prop, and a press only hands `id` to `onPress`. The label shares the pressable area with the
 * circle, while the description follows as a sibling in a fragment, so the parent's layout places
 * it.
 */
import type { ReactNode } from 'react';
import { PixelRatio, Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Success } from '@/ui/icons/signs';
import { renderTextLikeJSX } from '@/ui/kitUtils';

export interface RadioButtonProps {
  id: string;
  label?: ReactNode;
  /** Shown after the button, outside the area that takes presses. */
  description?: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  size?: number;
  color?: string;
  /**
   * Falls back to `color`, which has no other use here; the disc of a selected button takes
   * `fillColor`.
   */
  borderColor?: string;
  borderSize?: number;
  fillColor?: string;
  layout?: 'row' | 'column';
  labelStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /**
   * Called for a press on a selected button too; `RadioGroup` is what drops those.
   */
  onPress?: (id: string) => void;
  testID?: string;
}

/**
 * Only a plain string can be read out. For a label that is an element the caller has to pass
 * `accessibilityLabel`, or the button gets none from here.
 */
const asText = (node: ReactNode) => (typeof node === 'string' ? node : undefined);

export function RadioButton({
  id,
  label,
  description,
  selected = false,
  disabled = false,
  size = 18,
  color = '#DCDCDC',
  borderColor = color,
  borderSize = 1,
  fillColor = '#32669E',
  layout = 'row',
  labelStyle,
  descriptionStyle,
  containerStyle,
  accessibilityLabel = asText(label),
  onPress,
  testID,
}: RadioButtonProps) {
  // With a side of 18 the selected disc is drawn 21.6 wide with margins of -1.8, so it still takes
  // up 18 and the label stays put when the selection changes.
  const side = PixelRatio.roundToNearestPixel(size);
  return (
    <>
      <Pressable
        role="radio"
        aria-checked={selected}
        aria-label={accessibilityLabel}
        accessibilityHint={asText(description)}
        testID={testID}
        disabled={disabled}
        className="flex-1 items-center gap-2 px-2.5 py-[5px]"
        style={[{ flexDirection: layout, opacity: disabled ? 0.2 : 1 }, containerStyle]}
        onPress={() => onPress?.(id)}
      >
        {renderTextLikeJSX(label || undefined, 'text-base leading-5 text-caption', {
          numberOfLines: 1,
          style: labelStyle,
        })}
        {selected ? (
          // The disc leaves a rim of its drawing free, and is to be as large as the circle that it replaces.
          <Success width={side * 1.2} height={side * 1.2} color={fillColor} style={{ margin: side * -0.1 }} />
        ) : (
          <View
            style={{
              width: side,
              height: side,
              borderColor,
              borderWidth: PixelRatio.roundToNearestPixel(borderSize),
              borderRadius: PixelRatio.roundToNearestPixel(size / 2),
            }}
          />
        )}
      </Pressable>
      {renderTextLikeJSX(description || undefined, undefined, { style: descriptionStyle })}
    </>
  );
}
