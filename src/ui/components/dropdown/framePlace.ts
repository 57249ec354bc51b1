/** Where the bar stands: its height, and the distance of its top edge from the window's top. */
export interface BarPlace {
  targetHeight: number;
  targetPageY: number;
}

interface Screen {
  height: number;
  /** What the phone's own bars take at the top and the bottom. */
  top: number;
  bottom: number;
}

/**
 * Divides the window at the bar: a panel opens into the region on the roomier side, above on a tie, and the shade
 * lies over the bar and all that is beyond it. `inset` is what the region's far end must keep free.
 */
export function placeFrame({ targetHeight, targetPageY }: BarPlace, { height, top, bottom }: Screen) {
  const barEnd = targetPageY + targetHeight;
  return targetPageY - top >= height - barEnd - bottom
    ? {
        opensUp: true,
        inset: top,
        region: { top: 0, height: targetPageY },
        shade: { top: targetPageY, bottom: 0 },
      }
    : {
        opensUp: false,
        inset: bottom,
        region: { top: barEnd, bottom: 0 },
        shade: { top: 0, height: barEnd },
      };
}
