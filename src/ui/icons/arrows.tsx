/*
 * Draws arrows and chevrons that screens place as elements, mostly by handing a path with its size
 * and colour to `screenIcon`. `Back` and `Left` share one chevron, so a change to it shows in
 * both.
 */
import type { ColorValue } from 'react-native';
import { Circle, Path } from 'react-native-svg';
import { drawGlyph } from './Glyph';
import { screenIcon } from './screenIcon';

const left24 = { width: 24, height: 24, line: 2, opacity: 0.85, draw: <Path d="M15 5l-7 7 7 7" /> };

/** Always 24 by 24: headers hand it properties that are not meant for the drawing. */
export const Back = ({ color = '#000' }: { color?: ColorValue }) => drawGlyph(left24, color, {});

export const Left = screenIcon({ ...left24, color: '#000' });

export const ChevronLeft = screenIcon({
  width: 11,
  height: 11,
  line: 1.2,
  opacity: 0.85,
  color: 'rgba(0,0,0,0.85)',
  draw: <Path d="M7 2L3.5 5.5 7 9" />,
});

export const DoubleLeft = screenIcon({
  width: 20,
  height: 20,
  line: 1.6,
  opacity: 0.85,
  fixed: '#FFF',
  draw: <Path d="M10 5l-5 5 5 5M15.5 5l-5 5 5 5" />,
});

export const Right = screenIcon({
  width: 14,
  height: 14,
  line: 1.4,
  color: '#C9CDD4',
  draw: <Path d="M5 2.5L9.5 7 5 11.5" />,
});

export const Down = screenIcon({
  width: 7.353,
  height: 4.82,
  opacity: 0.85,
  color: '#000',
  draw: <Path d="M.6 0h6.15c.52 0 .8.6.46 1L4.14 4.6a.6.6 0 0 1-.92 0L.14 1C-.2.6.08 0 .6 0z" />,
});

export const MoreDown = screenIcon({
  width: 16,
  height: 16,
  line: 1.3,
  fixed: '#858585',
  draw: <Path d="M4.2 6.2L8 10l3.8-3.8" />,
});

/**
 * Neither shape names a colour, so both inherit one; only the circle is made faint. With a line of
 * 1.8 it reaches 11.9 from the centre, just inside a box of 24.
 */
const ringed = (mark: string) => (
  <>
    <Circle cx={12} cy={12} r={11} opacity={0.1} />
    <Path d={mark} />
  </>
);

export const DownOutlined = screenIcon({
  width: 24,
  height: 24,
  line: 1.8,
  fixed: '#00BBB4',
  draw: ringed('M7.5 10l4.5 4.5 4.5-4.5'),
});

/**
 * Shown at 20 but drawn in 24 units, which `ringed` needs: the line of 1.8 comes out 1.5 wide.
 */
export const UpOutlined = screenIcon({
  width: 20,
  height: 20,
  viewBox: '0 0 24 24',
  line: 1.8,
  fixed: '#00BBB4',
  draw: ringed('M7.5 14L12 9.5l4.5 4.5'),
});
