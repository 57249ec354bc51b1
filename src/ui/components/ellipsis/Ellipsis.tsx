import { useState } from 'react';
import { PixelRatio, View } from 'react-native';
import { Text } from '../text/Text';

const lineHeight = 22;
const look = 'text-sm leading-[22px] text-placeholder';

export interface EllipsisProps {
  text: string;
  /** Stands after the text once that had to be cut. */
  overflowedText?: string;
}

/** One line of text that says, when it was cut, what the whole would have told. */
export function Ellipsis({ text, overflowedText }: EllipsisProps) {
  const [overflows, setOverflows] = useState(false);
  return (
    <View className="flex-1 flex-row overflow-hidden">
      <Text numberOfLines={1} className={`flex-1 ${look}`}>
        {text}
      </Text>
      {overflows && overflowedText ? <Text className={`shrink-0 ${look}`}>{overflowedText}</Text> : null}
      {!overflows && (
        // A text limited to one line reports one line, however long it is: an unlimited copy tells.
        <Text
          aria-hidden
          testID="unlimited"
          className={`absolute inset-x-0 top-0 opacity-0 ${look}`}
          onLayout={({ nativeEvent }) =>
            setOverflows(nativeEvent.layout.height > lineHeight * PixelRatio.getFontScale() * 1.5)
          }
        >
          {text}
        </Text>
      )}
    </View>
  );
}
