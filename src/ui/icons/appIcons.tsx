/*
 * Holds drawings that are looked up by name, each a function from SVG properties to a picture. The
 * table is filled once, when the module loads, by nested builders that supply size, line width and
 * colour. Those that go through `icon` take the caller's ink, while those that call `drawGlyph`
 * themselves keep their own. At the end each key becomes a file name such as `./help.svg`, and the
 * list is sorted because `findIcon` takes the first name that contains the one asked for.
 */
import type { ReactNode } from 'react';
import { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import type { IconFiles } from './findIcon';
import { drawGlyph, type Glyph } from './Glyph';

/** Lines and areas alike take the caller's `fill`, or its `stroke` where one is given. */
const icon =
  (glyph: Glyph, color = '#141414') =>
  ({ fill, ...props }: SvgProps) =>
    drawGlyph(glyph, props.stroke ?? fill ?? color, props);

/**
 * The line width is what makes `drawGlyph` stroke the shapes and leave them unfilled. A part may
 * still set its own: the dot in `help` is `M12 17h.01` with a width of 2.2, a line so short that
 * only its round ends show.
 */
const lines = (draw: Glyph['draw'], color?: string, line = 1.7) =>
  icon({ width: 24, height: 24, line, draw }, color);

/**
 * Left-out arguments fall through to the defaults further down. `arrow-left` passes `undefined`
 * and 2, so it gets a line of 2 and the `#141414` of `icon`; `goods` passes neither and gets a
 * line of 1.7.
 */
const path = (d: string, color?: string, line?: number) => lines(<Path d={d} />, color, line);

/** A filled shape with its mark cut out, so that it can stand on any ground. */
const solid = (shape: string, mark: string, color?: string) =>
  icon({ width: 24, height: 24, draw: <Path fillRule="evenodd" d={shape + mark} /> }, color);

/**
 * A circle of radius 10 about 12,12, drawn as two half arcs from 12,2 to 12,22 and back. One arc
 * cannot do it, since an arc that ends where it starts draws nothing.
 */
const disc = 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20z';
/**
 * The outline of a cross, not its two strokes: a solid glyph is only filled. Under the even-odd
 * rule a point inside both disc and cross counts as outside, which leaves the hole. The cross runs
 * from 7.5 to 16.5 both ways and so stays within the disc; a part beyond the edge would be filled
 * instead of cut.
 */
const crossCut =
  'M12 10.6l3.1-3.1 1.4 1.4L13.4 12l3.1 3.1-1.4 1.4L12 13.4l-3.1 3.1-1.4-1.4L10.6 12 7.5 8.9l1.4-1.4z';
/**
 * The outline of a tick, closed for the same reason as the cross. Its arms are 1.4 across and 1.4
 * down at their ends, about 2 units thick.
 */
const tickCut = 'M10.5 16.9L6.5 12.9l1.4-1.4 2.6 2.6 5.8-5.8 1.4 1.4z';

/** A large mark for the outcome of a face check, in colours that hold. */
const faceCheck = (color: string, mark: ReactNode) => (props: SvgProps) =>
  drawGlyph(
    {
      width: 96,
      height: 96,
      line: 3,
      draw: (
        <>
          <Path d="M8 26V16a8 8 0 0 1 8-8h10M70 8h10a8 8 0 0 1 8 8v10M88 70v10a8 8 0 0 1-8 8H70M26 88H16a8 8 0 0 1-8-8V70" />
          <Circle cx={48} cy={36} r={14} />
          <Path d="M22 76c0-13 10-20 26-20s26 7 26 20" />
          <Circle cx={72} cy={70} r={15} fill={color} stroke="#FFF" />
          {mark}
        </>
      ),
    },
    color,
    props,
  );

/**
 * The order of the entries here does not matter, but the names do, because a lookup matches any
 * part of a name and minds its case. `help` is also part of `home-help` and is found only because
 * it sorts first. A new key that contains an older one and sorts before it would take its place,
 * which the test of hidden icons catches.
 */
const files: Record<string, (props: SvgProps) => ReactNode> = {
  account: lines(
    <>
      <Circle cx={12} cy={8} r={4.5} />
      <Path d="M3.8 20.5c0-4.3 3.3-7 8.2-7s8.2 2.7 8.2 7z" />
    </>,
  ),
  'action-unrequired': icon(
    {
      width: 80,
      height: 80,
      line: 2,
      draw: (
        <>
          <Circle cx={40} cy={40} r={37} />
          <Circle cx={40} cy={40} r={32} strokeWidth={1} strokeDasharray="3 4" />
        </>
      ),
    },
    '#B8B8B8',
  ),
  // Goes straight to `drawGlyph`, so a caller's `fill` or `stroke` reaches only the canvas and the
  // group below it keeps the blue. The badge at the lower right comes after the sheet in order to
  // cover its lines. It names its own fill, as the group of a line glyph has none, and its white
  // edge sets it off from the sheet.
  approved: (props) =>
    drawGlyph(
      {
        width: 96,
        height: 96,
        line: 3,
        draw: (
          <>
            <Path d="M34 14H22a6 6 0 0 0-6 6v62a6 6 0 0 0 6 6h52a6 6 0 0 0 6-6V20a6 6 0 0 0-6-6H62" />
            <Rect x={34} y={7} width={28} height={14} rx={4} />
            <Path d="M30 38h36M30 52h20M30 66h12" />
            <Circle cx={70} cy={70} r={16} fill="#378BFF" stroke="#FFF" />
            <Path d="M70 61v9l6 4" stroke="#FFF" />
          </>
        ),
      },
      '#378BFF',
      props,
    ),
  'arrow-left': path('M20 12H4.5M11 5.5L4.5 12l6.5 6.5', undefined, 2),
  arrowDown: path('M5.5 9l6.5 6.5L18.5 9', undefined, 2),
  arrowRight: path('M9 5.5l6.5 6.5L9 18.5', undefined, 2),
  arrowUp: path('M5.5 15.5L12 9l6.5 6.5', undefined, 2),
  camera: lines(
    <>
      <Path d="M4.5 7h3l1.7-2.8h5.6L16.5 7h3A1.5 1.5 0 0 1 21 8.5v9.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18V8.5A1.5 1.5 0 0 1 4.5 7z" />
      <Circle cx={12} cy={13} r={3.6} />
    </>,
  ),
  CameraDisabled: lines(
    <Path d="M9.2 4.2h5.6L16.5 7h3A1.5 1.5 0 0 1 21 8.5v8.7M17.5 19.5h-13A1.5 1.5 0 0 1 3 18V8.5A1.5 1.5 0 0 1 4.5 7h1M14.7 15.5a3.6 3.6 0 1 1-5-5M3 3l18 18" />,
  ),
  check: path('M4.5 12.5l5 5 10-11', undefined, 2),
  'chevron-left': path('M15 5.5L8.5 12l6.5 6.5', undefined, 2),
  'chevron-small-right': icon(
    { width: 16, height: 16, line: 1.4, draw: <Path d="M6 3.5L10.5 8 6 12.5" /> },
    '#B8B8B8',
  ),
  ChevronDown: path('M6 9.5l6 6 6-6', '#858585'),
  ChevronUp: path('M6 15l6-6 6 6', '#858585'),
  clear: solid(disc, crossCut, '#B8B8B8'),
  'close-solid': path('M5.5 5.5l13 13M18.5 5.5l-13 13', undefined, 2.2),
  complete: solid(disc, tickCut, '#3DB86D'),
  datas: path('M3.5 20.5h17M6 17v-5.5M10 17V8M14 17v-6.5M18 17V4.5', undefined, 2),
  'dqp-error': solid(disc, crossCut, '#F53F3F'),
  'dqp-warn': solid(disc, 'M11 6.5h2v7h-2zM11 15.5h2v2h-2z', '#FF7B29'),
  'error-round': lines(
    <>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M8.6 8.6l6.8 6.8M15.4 8.6l-6.8 6.8" />
    </>,
  ),
  exigency: solid(
    'M10.3 3.2a2 2 0 0 1 3.4 0l8.3 15a2 2 0 0 1-1.7 3H3.7a2 2 0 0 1-1.7-3z',
    'M11 8.5h2v6h-2zM11 16.3h2v2h-2z',
  ),
  face_error: faceCheck('#F53F3F', <Path d="M66.5 64.5l11 11M77.5 64.5l-11 11" stroke="#FFF" />),
  face_pending: faceCheck(
    '#378BFF',
    <Path d="M65.5 70h.01M72 70h.01M78.5 70h.01" stroke="#FFF" strokeWidth={4} />,
  ),
  face_success: faceCheck('#3DB86D', <Path d="M65 70.5l5 5 9-10" stroke="#FFF" />),
  goods: path('M12 2.8l8.5 4.5v9.4L12 21.2l-8.5-4.5V7.3zM3.8 7.5L12 12l8.2-4.5M12 12v9M8 5.2l8.2 4.5'),
  help: lines(
    <>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M9.3 9.7a2.7 2.7 0 1 1 4 2.4c-.9.5-1.3 1-1.3 2" />
      <Path d="M12 17h.01" strokeWidth={2.2} />
    </>,
  ),
  history: path('M4.6 7.2A9 9 0 1 1 3 12M4.2 3.3v4.2h4.2M12 7.5V12l3.2 2'),
  'home-help': lines(
    <>
      <Path d="M4 13.5V12a8 8 0 0 1 16 0v1.5M20 17.5c0 2-1.5 3.5-3.5 3.5H13" />
      <Rect x={3} y={12.5} width={4} height={6} rx={1.5} />
      <Rect x={17} y={12.5} width={4} height={6} rx={1.5} />
    </>,
  ),
  'image-off': lines(
    <Path d="M8 4h11a2 2 0 0 1 2 2v11M18.5 20H5a2 2 0 0 1-2-2V5.5M3.4 17.6l5-4.6 6.5 6.5M14 13l2.2-2 4.6 4.5M3 3l18 18" />,
    '#B8B8B8',
    1.5,
  ),
  location: lines(
    <>
      <Path d="M12 21.5S4.8 15.7 4.8 9.8a7.2 7.2 0 0 1 14.4 0c0 5.9-7.2 11.7-7.2 11.7z" />
      <Circle cx={12} cy={9.7} r={2.5} />
    </>,
  ),
  notification: path('M4 9.5v5h3.5l8 4.5V5l-8 4.5zM8.5 14.7l1.3 5h2.7l-1-3.5M18.8 9.3a4 4 0 0 1 0 5.4'),
  personnel: lines(
    <>
      <Circle cx={9} cy={8} r={3.7} />
      <Path d="M2.5 19.5c0-3.6 2.6-5.7 6.5-5.7s6.5 2.1 6.5 5.7zM15 4.6a3.7 3.7 0 0 1 0 6.8M18 14.3c2.2.8 3.5 2.6 3.5 5.2" />
    </>,
  ),
  phoneOutline: path(
    'M7.8 3.5l2.7 4.7-2 2.1c1 2.2 2.9 4.1 5.2 5.2l2.1-2 4.7 2.7c-.4 2.6-2.1 4.3-4.3 4.3C9.5 20.5 3.5 14.5 3.5 7.8c0-2.2 1.7-3.9 4.3-4.3z',
  ),
  'plan-manage': lines(
    <>
      <Rect x={3.5} y={5} width={17} height={15.5} rx={2} />
      <Path d="M3.5 9.7h17M8 3v4M16 3v4M7.5 13.3h4M7.5 16.8h9" />
    </>,
  ),
  remind: path(
    'M5.5 17.5c1-1 1.5-2.2 1.5-4V10a5 5 0 0 1 10 0v3.5c0 1.8.5 3 1.5 4zM12 5V3M10 20.5a2.2 2.2 0 0 0 4 0',
  ),
  'report-center': path('M6 3h8.5L19 7.5V21H6zM14.5 3v4.5H19M9.5 17.5v-3M12.5 17.5v-6M15.5 17.5v-4.3'),
  'search-solid': path('M3.5 4.5h17l-6.5 8v6.8l-4-2.3v-4.5z', '#858585'),
  shop: path(
    'M5 3.5h14l2 5.3H3zM3 8.8a3 3 0 0 0 6 0 3 3 0 0 0 6 0 3 3 0 0 0 6 0M4.8 11.8v8.7h14.4v-8.7M9.7 20.5v-5h4.6v5',
  ),
  signal: lines(
    <>
      <Path d="M6 18v-5a6 6 0 0 1 12 0v5M4 20.5h16M12 4V2.5M5 6.2L4 5.2M19 6.2l1-1" />
      <Path d="M12 11.5V18" />
    </>,
  ),
  'store-profile': path(
    'M3 6.5A1.5 1.5 0 0 1 4.5 5h4.8l2 2.5h8.2A1.5 1.5 0 0 1 21 9v9.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5zM8 12.5h8M8 16h5',
  ),
  table: lines(
    <>
      <Rect x={3.5} y={4} width={17} height={16} rx={2} />
      <Path d="M3.5 9.3h17M3.5 14.7h17M10 9.3V20" />
    </>,
  ),
  task: lines(
    <>
      <Path d="M8.5 4.5H6.5A1.5 1.5 0 0 0 5 6v13.5A1.5 1.5 0 0 0 6.5 21h11a1.5 1.5 0 0 0 1.5-1.5V6a1.5 1.5 0 0 0-1.5-1.5h-2" />
      <Rect x={8.5} y={2.8} width={7} height={3.6} rx={1} />
      <Path d="M8.5 13.3l2.5 2.5 4.5-5" />
    </>,
  ),
  telephone: icon({
    width: 24,
    height: 24,
    draw: (
      <Path d="M7.9 3.1a1 1 0 0 1 1 .5l2.1 3.8a1 1 0 0 1-.2 1.2L9.2 10.3c1 1.9 2.6 3.5 4.5 4.5l1.7-1.6a1 1 0 0 1 1.2-.2l3.8 2.1a1 1 0 0 1 .5 1c-.4 2.8-2.2 4.8-4.6 4.8C9.2 20.9 3.1 14.8 3.1 7.7c0-2.4 2-4.2 4.8-4.6z" />
    ),
  }),
  'today-task': lines(
    <>
      <Rect x={3.5} y={5} width={17} height={15.5} rx={2} />
      <Path d="M3.5 9.7h17M8 3v4M16 3v4M8.8 14.9l2.3 2.3 4.2-4.3" />
    </>,
  ),
  video: lines(
    <>
      <Rect x={2.5} y={5.5} width={13} height={13} rx={2} />
      <Path d="M15.5 10.5l6-3.3v9.6l-6-3.3" />
    </>,
  ),
  'vorta-plus': path('M12 4v16M4 12h16', '#B8B8B8'),
  'vorta-x': icon(
    { width: 16, height: 16, line: 1.4, draw: <Path d="M3.8 3.8l8.4 8.4M12.2 3.8l-8.4 8.4" /> },
    '#858585',
  ),
  'weekly-report': path('M6 3h8.5L19 7.5V21H6zM14.5 3v4.5H19M9 11.5h6.5M9 14.5h6.5M9 17.5h3.5'),
};

/** The main app's icons by name: those of `Icon` and of `AppIcon`. */
export const appIcons: IconFiles = new Map(
  Object.entries(files)
    .map(([name, Drawing]) => [`./${name}.svg`, Drawing] as const)
    .sort(([one], [other]) => (one < other ? -1 : 1)),
);
