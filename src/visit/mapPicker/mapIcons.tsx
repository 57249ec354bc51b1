/*
 * Builds the picker's line icons by handing screenIcon a default size, a line width, a colour and
 * a drawing. The coordinates of a drawing belong to the size given beside it, so the two have to
 * change together.
 */
import { Circle, Path } from 'react-native-svg';
import { screenIcon } from '@/ui/icons/screenIcon';

const ink = '#141414';

export const Back = screenIcon({
  width: 24,
  height: 24,
  line: 2,
  color: 'rgba(0,0,0,0.85)',
  draw: <Path d="M15 5l-7 7 7 7" />,
});

export const Close = screenIcon({
  width: 20,
  height: 20,
  line: 1.6,
  fixed: '#858585',
  draw: <Path d="M5 5l10 10M15 5L5 15" />,
});

export const Location = screenIcon({
  width: 20,
  height: 20,
  line: 1.4,
  fixed: ink,
  draw: (
    <>
      <Path d="M10 17.8S4 13 4 8.2a6 6 0 0 1 12 0c0 4.8-6 9.6-6 9.600z" />
      <Circle cx={10} cy={8.1} r={2.1} />
    </>
  ),
});

/**
 * The ring spans 4 to 16 on both axes, and the four ticks cross it: the upper one runs from 1.8 to
 * 6, ending 2 units inside.
 */
export const Position = screenIcon({
  width: 20,
  height: 20,
  line: 1.4,
  fixed: ink,
  draw: (
    <>
      <Circle cx={10} cy={10} r={6} />
      <Path d="M10 1.800V6M10 14v4.200M1.8 10H6M14 10h4.2" />
      <Circle cx={10} cy={10} r={1.8} fill={ink} />
    </>
  ),
});

export const Search = screenIcon({
  width: 20,
  height: 20,
  line: 1.6,
  color: '#86909C',
  draw: (
    <>
      <Circle cx={9} cy={9} r={5.6} />
      <Path d="M13.2 13.200L17 17" />
    </>
  ),
});
