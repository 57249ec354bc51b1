import { View } from 'react-native';
import { Text } from '../text/Text';

const cuts = { start: 'head', middle: 'middle', end: 'tail' } as const;

export interface VortaEllipsisProps {
  content?: string;
  rows?: number | string;
  /** Where the ellipsis stands; without it the text is clipped. */
  direction?: keyof typeof cuts | '';
  lineHeight?: number;
  className?: string;
}

/** The repair app's `Ellipsis`: a text of at most some lines. */
export function VortaEllipsis({
  content = '',
  rows = 1,
  direction = '',
  lineHeight,
  className,
}: VortaEllipsisProps) {
  return (
    <View className="flex-row">
      <Text
        numberOfLines={Number(rows)}
        ellipsizeMode={direction ? cuts[direction] : 'clip'}
        className={className}
        style={lineHeight ? { lineHeight } : undefined}
      >
        {content}
      </Text>
    </View>
  );
}
