import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import Svg, { G, type SvgProps } from 'react-native-svg';

export interface Glyph {
  width: number;
  height: number;
  /** Drawing coordinates, where they differ from the default size. */
  viewBox?: string;
  /** Width of the glyph's lines in drawing units. A glyph without it is made of filled areas. */
  line?: number;
  opacity?: number;
  draw: ReactNode | ((ink: ColorValue) => ReactNode);
}

/**
 * Draws a glyph in one ink. All properties go to the canvas; its paint is set one level below, so that a fill
 * given to the canvas cannot flood a glyph of lines.
 */
export function drawGlyph(
  { width, height, viewBox = `0 0 ${width} ${height}`, line, opacity, draw }: Glyph,
  ink: ColorValue,
  props: SvgProps,
) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox={viewBox}
      fill="none"
      strokeWidth={line}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...props}
    >
      <G fill={line ? 'none' : ink} stroke={line ? ink : undefined} opacity={opacity}>
        {typeof draw === 'function' ? draw(ink) : draw}
      </G>
    </Svg>
  );
}
