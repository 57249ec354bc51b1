/*
 * Builds the icon components once, when the module loads. Drawings with a canvas or weight of
 * their own go straight to `screenIcon`, plain 24-unit ones go through `outlineIcon`, and white
 * marks on a disc go through `discWith`. Whether a caller can recolour an icon depends on the key
 * its glyph carries: `color` gives way to the `color` property, `fixed` ignores it. Marks and list
 * lines are shared elements, so a change to one shows in several icons.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { outlineIcon, screenIcon } from './screenIcon';

/**
 * Fixed ink for some icons, but only the default for `Search` and `CloseTag`.
 */
const grey = '#86909C';
const teal = '#00BBB4';

export const Account = screenIcon({
  width: 13.125,
  height: 17.562,
  line: 1.5,
  fixed: grey,
  draw: (
    <>
      <Circle cx={6.56} cy={4.7} r={3.8} />
      <Path d="M.9 16.7c0-3.5 2.4-5.6 5.66-5.6s5.66 2.1 5.66 5.6" />
    </>
  ),
});

/**
 * Four squares with equal margins: 3.5 + 6.8 ends at 10.3, the gap is 3.4, and 13.7 + 6.8 ends at
 * 20.5, which leaves 3.5 of the 24.
 */
export const Card = screenIcon({
  width: 24,
  height: 24,
  line: 1.7,
  fixed: grey,
  draw: (
    <>
      <Rect x={3.5} y={3.5} width={6.8} height={6.8} rx={1.5} />
      <Rect x={13.7} y={3.5} width={6.8} height={6.8} rx={1.5} />
      <Rect x={3.5} y={13.7} width={6.8} height={6.8} rx={1.5} />
      <Rect x={13.7} y={13.7} width={6.8} height={6.8} rx={1.5} />
    </>
  ),
});

export const Check = screenIcon({
  width: 24,
  height: 24,
  line: 2,
  color: '#3678F2',
  draw: <Path d="M4.5 12.5l5 5 10-11" />,
});

export const Code = screenIcon({
  width: 20,
  height: 20,
  line: 1.4,
  fixed: grey,
  draw: (
    <>
      <Path d="M5 2.5h10a1 1 0 0 1 1 1v13.8l-6-3.6-6 3.6V3.5a1 1 0 0 1 1-1z" />
      <Circle cx={10} cy={8} r={2} />
    </>
  ),
});

/**
 * The outline spans x 1 to 20.55 on a width of 21.55, so half the line, 0.8, still fits inside the
 * edge.
 */
export const File = screenIcon({
  width: 21.55,
  height: 19.75,
  line: 1.6,
  fixed: teal,
  draw: (
    <Path d="M3 1.2h4.9l2.3 2.8h8.35a2 2 0 0 1 2 2v10.55a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V3.2a2 2 0 0 1 2-2zM6.2 13.7h5" />
  ),
});

/**
 * SVG paints in order, so the back comes first, then the sheet (y 11 to 23), then the front from y
 * 14, which overlaps the sheet's lower part.
 */
export const Folder = screenIcon({
  width: 32,
  height: 32,
  fixed: '#FFCA28',
  draw: (
    <>
      <Path fill="#FFB02C" d="M5 5h7.5l3 3.5H27a2 2 0 0 1 2 2V24H3V7a2 2 0 0 1 2-2z" />
      <Rect fill="#FFE9B4" x={6} y={11} width={20} height={12} rx={1} />
      <Path d="M3 14h26v11a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z" />
    </>
  ),
});

/**
 * The bullets are strokes only .01 long, so their visible size comes from the line's weight and
 * caps, not from the path. `Interactive` draws them at weight 2, `List` at 1.6.
 */
const bulletedLines = <Path d="M9 6h11.5M9 12h11.5M9 18h11.5M4.2 6h.01M4.2 12h.01M4.2 18h.01" />;

export const Interactive = screenIcon({
  width: 24,
  height: 24,
  line: 2,
  opacity: 0.85,
  color: '#000',
  draw: bulletedLines,
});

export const Mind = screenIcon({
  width: 19,
  height: 17,
  line: 1.5,
  opacity: 0.85,
  fixed: '#000',
  // A function, because the dot is filled with the ink. Its outline is off: half of the 1.5 line
  // would widen the radius from 1.9 to 2.65 and push it past the left edge, as the centre lies at
  // 2.5.
  draw: (ink) => (
    <>
      <Circle cx={2.5} cy={8.5} r={1.9} fill={ink} stroke="none" />
      <Path d="M2.5 8.5H18M18 2h-9.5a2 2 0 0 0-2 2v9a2 2 0 0 0 2 2H18" />
    </>
  ),
});

export const Password = screenIcon({
  width: 20,
  height: 20,
  line: 1.4,
  fixed: grey,
  draw: <Path d="M10 1.8l6.7 2.4v5.3c0 4.1-2.7 7-6.7 8.7-4-1.7-6.7-4.6-6.7-8.7V4.2zM7 9.8l2.2 2.2L13.2 8" />,
});

export const Phone = screenIcon({
  width: 20,
  height: 20,
  line: 1.4,
  fixed: grey,
  draw: (
    <>
      <Rect x={4.7} y={1.7} width={10.6} height={16.6} rx={2} />
      <Path d="M8.6 15.6h2.8" />
    </>
  ),
});

/**
 * The handle starts at 15.9, just beyond the circle's edge on the diagonal, 10.8 + 6.8 × 0.707 ≈
 * 15.6.
 */
export const Search = screenIcon({
  width: 24,
  height: 24,
  line: 1.8,
  color: grey,
  draw: (
    <>
      <Circle cx={10.8} cy={10.8} r={6.8} />
      <Path d="M15.9 15.9l4.6 4.6" />
    </>
  ),
});

export const Setting = screenIcon({
  width: 24,
  height: 24,
  line: 1.7,
  fixed: teal,
  draw: (
    <>
      <Path d="M12 2.3l8.4 4.85v9.7L12 21.7l-8.4-4.85v-9.7z" />
      <Circle cx={12} cy={12} r={3.3} />
    </>
  ),
});

/**
 * The right half repeats the left one 11.06 further on: drops at 5.5 and 16.56, bars at 0.9 and
 * 11.96. Move both together.
 */
export const Tissue = screenIcon({
  width: 22.06,
  height: 16.375,
  line: 1.4,
  fixed: teal,
  draw: (
    <>
      <Path d="M5.5.9s2.9 3.1 2.9 5.1a2.9 2.9 0 0 1-5.8 0c0-2 2.9-5.1 2.9-5.1zM16.56.9s2.9 3.1 2.9 5.1a2.9 2.9 0 0 1-5.8 0c0-2 2.9-5.1 2.9-5.1z" />
      <Rect x={0.9} y={11.4} width={9.2} height={4} rx={2} />
      <Rect x={11.96} y={11.4} width={9.2} height={4} rx={2} />
    </>
  ),
});

/**
 * The ring and the three marks below share the centre 12, 12, so each mark fits both the ring and
 * the disc.
 */
const circle = <Circle cx={12} cy={12} r={9} />;
const tick = <Path d="M7.8 12.3l3 3 5.6-6.2" />;
const cross = <Path d="M8.8 8.8l6.4 6.4M15.2 8.8l-6.4 6.4" />;
const plus = <Path d="M12 7.8v8.4M7.8 12h8.4" />;
const ringWith = (mark: typeof tick) => (
  <>
    {circle}
    {mark}
  </>
);
/** A filled disc with a white mark. */
const discWith = (mark: typeof tick, color: string) =>
  screenIcon({
    width: 24,
    height: 24,
    line: 1.8,
    color,
    // Only the mark's properties are reused, to draw it again in white; `stroke` follows the
    // spread so that it wins. A mark must therefore be a single `Path`: a fragment has no `d` to
    // hand over, and the type would not object. A caller's `color` changes the disc, never the
    // mark.
    draw: (ink) => (
      <>
        <Circle cx={12} cy={12} r={10} fill={ink} stroke="none" />
        <Path {...mark.props} stroke="#FFF" />
      </>
    ),
  });

export const Add = outlineIcon(<Path d="M12 4.5v15M4.5 12h15" />);
export const AddCirclePrimary = discWith(plus, '#378BFF');
export const PlusCircle = outlineIcon(ringWith(plus));
export const CheckCircle = outlineIcon(ringWith(tick));
export const CircleSuccess = outlineIcon(ringWith(tick), teal);
export const Success = discWith(tick, teal);
export const Close = outlineIcon(<Path d="M5.5 5.5l13 13M18.5 5.5l-13 13" />);
export const CloseCircle = outlineIcon(ringWith(cross));
export const CloseCircular = discWith(cross, '#C9CDD4');
export const CloseTag = screenIcon({
  width: 12,
  height: 12,
  line: 1.2,
  color: grey,
  draw: <Path d="M3 3l6 6M9 3l-6 6" />,
});
/**
 * The weight of 3 sits on the path itself, so the dots are thicker than the usual 1.6.
 */
export const More = outlineIcon(<Path d="M5.5 12h.01M12 12h.01M18.5 12h.01" strokeWidth={3} />);
export const List = outlineIcon(bulletedLines);
/**
 * The two halves mirror each other through 12, 12: one starts at 10, 14.2, the other at 14, 9.8.
 */
export const Link = outlineIcon(
  <Path d="M10 14.2a4 4 0 0 0 5.7 0l3.6-3.6a4 4 0 0 0-5.7-5.7L12.3 6.2M14 9.8a4 4 0 0 0-5.7 0l-3.6 3.6a4 4 0 0 0 5.7 5.7l1.3-1.3" />,
);
export const History = outlineIcon(<Path d="M4.6 7.2A9 9 0 1 1 3 12M4.2 3.3v4.2h4.2M12 7.5V12l3.2 2" />);
export const Show = outlineIcon(
  <>
    <Path d="M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12z" />
    <Circle cx={12} cy={12} r={3} />
  </>,
);
export const Image = outlineIcon(
  <>
    <Rect x={3} y={4} width={18} height={16} rx={2} />
    <Circle cx={8.4} cy={9.2} r={1.6} />
    <Path d="M3.4 17.6l5-4.6 3.6 3.3 4.2-4.8 4.6 4.8" />
  </>,
);
export const CalanderCheck = outlineIcon(
  <>
    <Rect x={3.5} y={5} width={17} height={15.5} rx={2} />
    <Path d="M3.5 9.7h17M8 3v4M16 3v4M8.8 14.9l2.3 2.3 4.2-4.3" />
  </>,
);
