/*
 * Draws icons for playing, recording and talking over a video. Each is a description handed to
 * `screenIcon`: with `line` the shapes are stroked, without it they are filled. A part that
 * departs from this, such as a filled bar among lines, has to name its own paint.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { screenIcon } from './screenIcon';

export const Play = screenIcon({
  width: 32,
  height: 32,
  fixed: '#FFF',
  draw: (
    <>
      <Circle cx={16} cy={16} r={12} opacity={0.2} />
      <Path d="M13 11.2v9.6c0 .7.8 1.2 1.4.8l7.2-4.8a1 1 0 0 0 0-1.6l-7.2-4.8c-.6-.4-1.4 0-1.4.8z" />
    </>
  ),
});

export const Pause = screenIcon({
  width: 24,
  height: 24,
  line: 1.8,
  fixed: '#FFF',
  draw: (
    <>
      <Circle cx={12} cy={12} r={10} />
      <Path d="M9.5 8.5v7M14.5 8.5v7" />
    </>
  ),
});

/**
 * The body ends at 11.4 across, which leaves the room to its right for the waves that `Sound` and
 * `Mute` append. Both add to this string, so moving the body moves it in both.
 */
const loudspeaker = 'M1.5 7.8v6.6h4.3l5.6 4.6V3.2L5.8 7.8z';

export const Sound = screenIcon({
  width: 23.333,
  height: 22.167,
  line: 1.8,
  color: '#FFF',
  draw: <Path d={`${loudspeaker}M15 7.7a4.8 4.8 0 0 1 0 6.8M18.2 4.6a9.2 9.2 0 0 1 0 13`} />,
});

export const Mute = screenIcon({
  width: 22.2,
  height: 22.067,
  line: 1.8,
  color: '#fff',
  draw: (
    <Path d={`${loudspeaker}M14.6 7.9a4.6 4.6 0 0 1 1.2 4.9M17.6 4.8a9 9 0 0 1 1.7 10.6M2.2 1.6l17.8 18.8`} />
  ),
});

export const Fullscreen = screenIcon({
  width: 23.333,
  height: 21,
  line: 1.8,
  color: '#FFF',
  draw: <Path d="M1.2 7V1.2H7M16.3 1.2h5.8V7M22.1 14v5.8h-5.8M7 19.8H1.2V14" />,
});

export const NonFullScreen = screenIcon({
  width: 24,
  height: 24,
  line: 1.8,
  color: '#FFF',
  draw: <Path d="M8.5 2.7v5.8H2.7M15.5 2.7v5.8h5.8M21.3 15.5h-5.8v5.8M2.7 15.5h5.8v5.8" />,
});

export const Screenshot = screenIcon({
  width: 23.333,
  height: 21,
  line: 1.7,
  color: '#333',
  draw: (
    <>
      <Path d="M3 4.7h4l1.8-3h5.7l1.8 3h4a2 2 0 0 1 2 2v10.6a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V6.7a2 2 0 0 1 2-2z" />
      <Circle cx={11.667} cy={11.5} r={4} />
    </>
  ),
});

export const Video = screenIcon({
  width: 23.917,
  height: 17.5,
  line: 1.7,
  color: '#333',
  draw: (
    <>
      <Rect x={1} y={1.2} width={15} height={15.1} rx={2.2} />
      <Path d="M16 7.4l6.9-3.9v10.5L16 10.1" />
    </>
  ),
});

/**
 * A filled icon, so the ring must turn its fill off and bring its own stroke. Radius 11 and half
 * the width of 2 make 12, exactly the edge of the box. The ring stays red; a caller's colour
 * reaches only the square.
 */
export const StopRecord = screenIcon({
  width: 24,
  height: 24,
  color: '#F53F3F',
  draw: (
    <>
      <Circle cx={12} cy={12} r={11} fill="none" stroke="#F53F3F" strokeWidth={2} />
      <Rect x={8} y={8} width={8} height={8} rx={2} />
    </>
  ),
});

/**
 * The odd decimals keep the parts centred on 11.083, half the width: the microphone is 7.083 plus
 * 4, and the arc runs from 3 to 19.167.
 */
export const Talk = screenIcon({
  width: 22.167,
  height: 23.333,
  line: 1.7,
  color: '#333',
  draw: (
    <>
      <Rect x={7.083} y={1} width={8} height={13} rx={4} />
      <Path d="M3 10.3a8.083 8.083 0 0 0 16.167 0M11.083 18.4v3.9M7.5 22.3h7.167" />
    </>
  ),
});

export const Poweroff = screenIcon({
  width: 22.167,
  height: 22.167,
  line: 1.9,
  fixed: '#FFF',
  draw: <Path d="M11.083 1.2v9.6M6.3 3.9a8.9 8.9 0 1 0 9.566 0" />,
});

/** Ten seconds back or forward: a turning arrow about the number. */
const tenSeconds = (arrow: string) =>
  screenIcon({
    width: 24,
    height: 24,
    line: 1.6,
    color: '#FFF',
    draw: (
      <>
        <Path d={arrow} />
        <Path d="M8.7 10.6l1.5-1v6" strokeWidth={1.4} />
        <Rect x={12.4} y={9.6} width={3.4} height={6} rx={1.7} strokeWidth={1.4} />
      </>
    ),
  });

export const RollBack = tenSeconds('M7.2 4.9a9 9 0 1 1-3.6 4M7.8 1.7L7 5l3.3.8');
/**
 * The mirror image of `RollBack`: each x becomes 24 minus x, so 7.2 turns into 16.8, and the arc's
 * sweep flag changes from 1 to 0. The number is not mirrored, which is why only the arrow is
 * passed in.
 */
export const RightRollBack = tenSeconds('M16.8 4.9a9 9 0 1 0 3.6 4M16.2 1.7L17 5l-3.3.8');

export const Camera = screenIcon({
  width: 24,
  height: 24,
  line: 1.7,
  color: '#86909C',
  // Takes the ink as an argument for the bar at the foot, which is filled amid stroked circles.
  // Without `stroke="none"` the line would make the bar thicker than its 1.8.
  draw: (ink) => (
    <>
      <Circle cx={12} cy={10} r={7.5} />
      <Circle cx={12} cy={10} r={3} />
      <Rect x={7} y={19.7} width={10} height={1.8} rx={0.9} fill={ink} stroke="none" />
    </>
  ),
});

export const Cloud = screenIcon({
  width: 13.852,
  height: 12.657,
  line: 1.1,
  color: '#86909C',
  draw: (
    <Path d="M4.3 8.7h-.9a2.6 2.6 0 0 1-.4-5.17 4.05 4.05 0 0 1 7.8-.1 2.68 2.68 0 0 1 .1 5.27h-1.2M6.926 5.6v6.1M5 9.9l1.926 1.9L8.85 9.9" />
  ),
});

export const SD = screenIcon({
  width: 12,
  height: 13.333,
  line: 1.1,
  color: '#86909C',
  draw: (
    <Path d="M2.3.8h5.2l3.3 3.1v7.4a1.2 1.2 0 0 1-1.2 1.2H2.3a1.2 1.2 0 0 1-1.2-1.2V2A1.2 1.2 0 0 1 2.3.8zM3.5 3.2v2M5.5 3.2v2M7.4 4v1.2" />
  ),
});
