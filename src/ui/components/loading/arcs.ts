const arc = (radius: number) => ({ radius, length: radius * Math.PI });

/** The two concentric circles of the busy indicator; `length` is half the circumference. */
export function arcs(size: number) {
  const center = Math.floor(size / 2);
  return {
    center,
    outer: arc(Math.max(0, Math.floor(center - 1))),
    inner: arc(Math.max(0, Math.floor(center - 1 - center / 2))),
  };
}
