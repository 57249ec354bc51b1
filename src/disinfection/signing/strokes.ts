/** A signature as the path of a drawing: each stroke begins where the finger came down. */

const round = (value: number) => Math.round(value * 10) / 10;

export const touchDown = (path: string, x: number, y: number) => `${path}M${round(x)} ${round(y)}`;
export const moveTo = (path: string, x: number, y: number) => `${path}L${round(x)} ${round(y)}`;

/** A mere touch draws nothing. */
export const isDrawn = (path: string) => path.includes('L');
