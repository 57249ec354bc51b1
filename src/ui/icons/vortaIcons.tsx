/*
 * Maps file names such as `./vorta-check.svg` to components that draw the icon in code. Each entry
 * pairs a glyph with one of three ways to choose its ink: `fixed` ignores the caller's colours,
 * `filled` takes `fill`, and `stroked` takes `stroke` and sets the line to 2 whatever the glyph
 * says. The chosen ink then goes to `drawGlyph` together with the caller's properties. The map is
 * built once at load. Its keys are plain strings, so the spelling must match exactly, and a
 * repeated key would silently replace the earlier entry.
 */
import type { ColorValue } from 'react-native';
import { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import type { IconFiles } from './findIcon';
import { drawGlyph, type Glyph } from './Glyph';

/**
 * Not the same grey as in the signs: this set keeps its own colours.
 */
const grey = '#858585';
/**
 * For the small down, right and up arrows, the plus and the picture placeholder. As these entries
 * use `fixed`, a caller cannot darken them.
 */
const faint = '#B8B8B8';
/**
 * For the left arrow and the pencil.
 */
const dark = '#141414';

/** Always in its own colour. */
const fixed = (ink: ColorValue, glyph: Glyph) => (props: SvgProps) => drawGlyph(glyph, ink, props);

/** In the caller's `fill`; without one these parts stay unpainted. */
const filled = (glyph: Glyph) => (props: SvgProps) => drawGlyph(glyph, props.fill ?? 'none', props);

/** In the canvas's own colour unless the caller gives a `stroke`. */
const stroked = (glyph: Glyph) => (props: SvgProps) =>
  drawGlyph({ ...glyph, line: 2 }, props.stroke ?? 'currentColor', props);

/**
 * Side and drawing belong together: the paths are written in units of this canvas, so another
 * `side` changes the room around a drawing, not the drawing's coordinates. Under `stroked` the
 * `line` given here has no effect, because it is replaced by 2.
 */
const square = (side: number, line: number, draw: Glyph['draw']): Glyph => ({
  width: side,
  height: side,
  line,
  draw,
});

/**
 * Shared by two entries: the address icon takes the caller's `fill`, the store icon is always
 * grey. The three arcs of the awning are 4.13, 4.14 and 4.13 wide, so from 1.8 they end at 14.2,
 * exactly under the right corner of the roof. Changing one width means changing the roof as well.
 */
const storefront = square(
  16,
  1.2,
  <Path d="M3.2 2.2h9.6l1.4 3.7H1.8zM1.8 5.9a2.07 2.07 0 0 0 4.13 0 2.07 2.07 0 0 0 4.14 0 2.07 2.07 0 0 0 4.13 0M3 8v5.8h10V8M6.4 13.8v-3.3h3.2v3.3" />,
);

/**
 * A coloured disc with a mark in the caller's `fill`. Without a `fill` the ink is 'none', so the
 * disc shows but its mark does not. The disc scales with the side: 16 gives centre 8 and radius
 * 7.04, 24 gives centre 12 and radius 10.56. The mark does not scale, so its path must be written
 * for the side passed in. The disc has no outline, as half the line would otherwise widen it, at
 * 16 from 7.04 to 7.74.
 */
const badge = (side: number, disc: string, line: number, mark: string) =>
  filled(
    square(side, line, (ink) => (
      <>
        <Circle cx={side / 2} cy={side / 2} r={side * 0.44} fill={disc} stroke="none" />
        <Path d={mark} stroke={ink} />
      </>
    )),
  );

/** The repair app's icons. */
export const vortaIcons: IconFiles = new Map([
  ['./vorta-address.svg', filled(storefront)],
  [
    './vorta-arrow-down.svg',
    fixed(faint, { width: 11, height: 6, line: 1.2, draw: <Path d="M1 1l4.5 4L10 1" /> }),
  ],
  [
    './vorta-arrow-left.svg',
    fixed(dark, { width: 8.068, height: 13.379, line: 1.8, draw: <Path d="M6.8 1.2L1.3 6.69l5.5 5.49" /> }),
  ],
  [
    './vorta-arrow-right.svg',
    fixed(faint, { width: 6, height: 11, line: 1, draw: <Path d="M1 1l4 4.5L1 10" /> }),
  ],
  [
    './vorta-arrow-up-1.svg',
    fixed(faint, { width: 11, height: 6, line: 1.2, draw: <Path d="M1 5l4.5-4L10 5" /> }),
  ],
  ['./vorta-arrow-up.svg', stroked(square(24, 2, <Path d="M12 19.5v-15M5.5 11L12 4.5l6.5 6.5" />))],
  ['./vorta-check.svg', stroked(square(24, 2, <Path d="M4.5 12.5l5 5 10-11" />))],
  ['./vorta-chevron-right.svg', filled(square(16, 1.4, <Path d="M6 3.5L10.5 8 6 12.5" />))],
  ['./vorta-close.svg', fixed(grey, square(12, 1.2, <Path d="M2.5 2.5l7 7M9.5 2.5l-7 7" />))],
  [
    './vorta-delete.svg',
    filled(
      square(
        16,
        1.2,
        <Path d="M2.4 4.3h11.2M6 4.3V2.4h4v1.9M3.8 4.3l.6 9.3h7.2l.6-9.3M6.6 6.9v4M9.4 6.9v4" />,
      ),
    ),
  ],
  [
    './vorta-error.svg',
    filled(
      square(
        32,
        2.4,
        <>
          <Circle cx={16} cy={16} r={13} />
          <Path d="M11.5 11.5l9 9M20.5 11.5l-9 9" />
        </>,
      ),
    ),
  ],
  ['./vorta-fail-icon.svg', badge(16, '#F53F3F', 1.4, 'M5.7 5.7l4.6 4.6M10.3 5.7l-4.6 4.6')],
  [
    './vorta-home-icon.svg',
    fixed('#333333', square(16, 1.2, <Path d="M1.8 7.3L8 2.1l6.2 5.2M3.6 6v7.7h8.8V6M6.5 13.7V9.9h3v3.8" />)),
  ],
  [
    './vorta-image-off.svg',
    fixed(
      faint,
      square(
        24,
        1.5,
        <>
          <Rect x={3} y={4} width={18} height={16} rx={2} />
          <Circle cx={8.4} cy={9.2} r={1.6} />
          <Path d="M3.4 17.6l5-4.6 3.6 3.3 4.2-4.8 4.6 4.8" />
        </>,
      ),
    ),
  ],
  [
    './vorta-info-circle.svg',
    fixed(
      '#FF7D00',
      square(
        16,
        1.2,
        <>
          <Circle cx={8} cy={8} r={6.3} />
          <Path d="M8 7.4v3.9" />
          <Path d="M8 4.9h.01" strokeWidth={1.7} />
        </>,
      ),
    ),
  ],
  [
    './vorta-location.svg',
    fixed(
      grey,
      square(
        16,
        1.2,
        <>
          <Path d="M8 14.2S3.1 10.3 3.1 6.5a4.9 4.9 0 0 1 9.8 0c0 3.8-4.9 7.7-4.9 7.7z" />
          <Circle cx={8} cy={6.5} r={1.7} />
        </>,
      ),
    ),
  ],
  [
    './vorta-pencil.svg',
    fixed(
      dark,
      square(16, 1.2, <Path d="M3.4 11.2V8.9l6.9-6.9 2.3 2.3-6.9 6.9zM8.8 3.5l2.3 2.3M2.4 14h11.2" />),
    ),
  ],
  ['./vorta-plus.svg', fixed(faint, square(24, 1.8, <Path d="M12 4v16M4 12h16" />))],
  [
    './vorta-question-circle.svg',
    fixed(
      '#5E5E5E',
      square(
        16,
        1.2,
        <>
          <Circle cx={8} cy={8} r={6.3} />
          <Path d="M6.2 6.4a1.8 1.8 0 1 1 2.7 1.6c-.6.3-.9.7-.9 1.3" />
          <Path d="M8 11.5h.01" strokeWidth={1.6} />
        </>,
      ),
    ),
  ],
  [
    './vorta-rate.svg',
    filled({
      width: 32,
      height: 32,
      draw: <Path d="M16 2.8l4 8.5 9.2 1.2-6.7 6.5 1.7 9.3L16 23.8l-8.2 4.5 1.7-9.3-6.7-6.5 9.2-1.2z" />,
    }),
  ],
  [
    './vorta-relation.svg',
    fixed(
      grey,
      square(
        16,
        1.2,
        <>
          <Circle cx={8} cy={5} r={2.8} />
          <Path d="M2.6 13.8c0-2.9 2.2-4.6 5.4-4.6s5.4 1.7 5.4 4.6z" />
        </>,
      ),
    ),
  ],
  [
    './vorta-require.svg',
    fixed('#F53F3F', {
      width: 8,
      height: 14,
      line: 1.2,
      draw: <Path d="M4 1.3v5.4M1.7 2.65l4.6 2.7M6.3 2.65l-4.6 2.7" />,
    }),
  ],
  [
    './vorta-search-icon.svg',
    fixed(
      grey,
      square(
        20,
        1.5,
        <>
          <Circle cx={9} cy={9} r={5.7} />
          <Path d="M13.3 13.3l4 4" />
        </>,
      ),
    ),
  ],
  ['./vorta-single.svg', fixed('#DCDCDC', square(24, 1, <Circle cx={12} cy={12} r={10} />))],
  ['./vorta-single_success.svg', badge(24, '#00BBB4', 2, 'M7.4 12.3l3.2 3.2 6-6.6')],
  ['./vorta-store-icon.svg', fixed(grey, storefront)],
  ['./vorta-success-icon.svg', badge(16, '#00BBB4', 1.4, 'M5 8.2l2.1 2.1L11 6')],
  [
    './vorta-warn.svg',
    filled(
      square(
        32,
        2.4,
        <>
          <Circle cx={16} cy={16} r={13} />
          <Path d="M16 9.2v8.6" />
          <Path d="M16 22.4h.01" strokeWidth={3} />
        </>,
      ),
    ),
  ],
  ['./vorta-x.svg', fixed(grey, square(16, 1.4, <Path d="M3.8 3.8l8.4 8.4M12.2 3.8l-8.4 8.4" />))],
]);
