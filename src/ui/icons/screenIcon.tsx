import type { SvgProps } from 'react-native-svg';
import { drawGlyph, type Glyph } from './Glyph';

type Paint = { color: string } | { fixed: string };

/** An icon that screens place as an element: `color` is its colour unless given, `fixed` holds whatever is given. */
export const screenIcon =
  ({ ...glyph }: Glyph & Paint) =>
  (props: SvgProps) =>
    drawGlyph(glyph, 'fixed' in glyph ? glyph.fixed : (props.color ?? glyph.color), props);

/** The same on a square canvas of 24 with lines of one weight: the look of the set's plain icons. */
export const outlineIcon = (draw: Glyph['draw'], color = '#4E5969') =>
  screenIcon({ width: 24, height: 24, line: 1.6, color, draw });
