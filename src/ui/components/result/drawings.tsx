/*
 * Holds the vector drawings offered with the result page. The box is a bare Svg, so a caller's
 * further properties reach the Svg itself. The other three draw through one shared frame, which
 * puts a View around the Svg, gives the style and further properties to that View and only the
 * size to the Svg. The frame paints its shadow ellipse before the children, so each drawing covers
 * the shadow. View boxes are fixed at 64 by 41 and 90 by 90: another width or height scales the
 * drawing, and new shapes must use those coordinates.
 */
import { View, type ViewStyle } from 'react-native';
import Svg, { Circle, Ellipse, Path, Rect, type SvgProps } from 'react-native-svg';

/**
 * Default style of the shared frame; the box spreads it and adds a bottom margin of 8. A caller's
 * style replaces the default and is not merged with it, so passing only a margin also drops the
 * centring unless `alignSelf` is given again.
 */
const centered: ViewStyle = { alignSelf: 'center' };

/** An open box. */
export const ResultIconBox = ({
  width = 64,
  height = 41,
  style = { ...centered, marginBottom: 8 },
  ...props
}: SvgProps) => (
  <Svg width={width} height={height} viewBox="0 0 64 41" style={style} {...props}>
    <Ellipse cx={32} cy={33} rx={32} ry={7} fill="#f5f5f5" />
    <Path
      d="M55 12.8 44.9 1.3A4 4 0 0 0 42 0H22a4 4 0 0 0-3 1.3L9 12.8V22h46v-9.200Z"
      fill="none"
      stroke="#d9d9d9"
    />
    <Path
      d="M41.6 15.900c0-1.6 1-2.9 2.2-2.900H55v18.100c0 2.1-1.3 3.9-3 3.900H12c-1.6 0-3-1.7-3-3.900V13h11.200c1.2 0 2.2 1.3 2.2 2.9 0 1.7 1 3 2.2 3h14.800c1.2 0 2.2-1.4 2.2-3Z"
      fill="#fafafa"
      stroke="#d9d9d9"
    />
  </Svg>
);

/** A drawing of 90 by 90 on its shadow; the caller's further properties go to the block around it. */
const OnShadow = ({ width = 90, height = 90, style = centered, children, ...props }: SvgProps) => (
  <View style={style} {...props}>
    <Svg width={width} height={height} viewBox="0 0 90 90">
      <Ellipse cx={45} cy={76} rx={34} ry={7} fill="#EDEFF2" />
      {children}
    </Svg>
  </View>
);

/** An empty tray. */
export const ResultIconEmpty = (props: SvgProps) => (
  <OnShadow {...props}>
    <Path
      d="M24 30h42l10 22v18a4 4 0 0 1-4 4H18a4 4 0 0 1-4-4V52l10-22Z"
      fill="#FFF"
      stroke="#E1E3E6"
      strokeWidth={2}
    />
    <Path
      d="M14 52h18a3 3 0 0 1 3 3 6 6 0 0 0 6 6h8a6 6 0 0 0 6-6 3 3 0 0 1 3-3h18"
      fill="none"
      stroke="#E1E3E6"
      strokeWidth={2}
    />
    <Path d="M45 12v10M30 15l4 8M60 15l-4 8" stroke="#E1E3E6" strokeWidth={2} strokeLinecap="round" />
  </OnShadow>
);

/** A clipboard with an exclamation mark. */
export const ResultIconError = (props: SvgProps) => (
  <OnShadow {...props}>
    <Rect x={20} y={18} width={44} height={56} rx={5} fill="#E1E3E6" />
    <Rect x={25} y={25} width={34} height={44} rx={2} fill="#FFF" />
    <Rect x={33} y={13} width={18} height={10} rx={3} fill="#E1E3E6" />
    <Path d="M31 36h16M31 44h22M31 52h12" stroke="#E1E3E6" strokeWidth={3} strokeLinecap="round" />
    <Circle cx={62} cy={62} r={12} fill="#E1E3E6" stroke="#FFF" strokeWidth={2} />
    <Path d="M62 55v8M62 68v.1" stroke="#FFF" strokeWidth={3} strokeLinecap="round" />
  </OnShadow>
);

/** A dish antenna that looks for a signal. */
export const ResultIconWarning = (props: SvgProps) => (
  <OnShadow {...props}>
    <Path d="M20 34a28 28 0 0 0 38 32L20 34Z" fill="#E1E3E6" />
    <Path d="M36 62 28 76h24l-6-11" fill="#E1E3E6" />
    <Path d="M38 49 50 37" stroke="#E1E3E6" strokeWidth={3} strokeLinecap="round" />
    <Path
      d="M50 26a14 14 0 0 1 13 13M50 16a24 24 0 0 1 23 23"
      fill="none"
      stroke="#E1E3E6"
      strokeWidth={3}
      strokeLinecap="round"
    />
    <Circle cx={68} cy={62} r={10} fill="#FFF" stroke="#E1E3E6" strokeWidth={2} />
    <Path d="M68 57v6M68 67v.1" stroke="#E1E3E6" strokeWidth={2.5} strokeLinecap="round" />
  </OnShadow>
);
