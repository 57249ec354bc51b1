import { useResolveClassNames } from 'uniwind';

/** What vector drawings take as properties; a colour or size that no class names stays absent. */
export interface ClassValues {
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  width?: number;
  height?: number;
}

/** Turns style classes ("size-3 fill-white") into the plain values that a vector drawing takes. */
export function useClassValues(className = ''): ClassValues {
  const style = useResolveClassNames(className) as Record<string, unknown>;
  const text = (name: string) => (typeof style[name] === 'string' ? (style[name] as string) : undefined);
  const number = (name: string) => {
    const value = Number.parseFloat(String(style[name]));
    return Number.isNaN(value) ? undefined : value;
  };
  return {
    fill: text('fill'),
    stroke: text('stroke'),
    strokeWidth: number('strokeWidth'),
    width: number('width'),
    height: number('height'),
  };
}
