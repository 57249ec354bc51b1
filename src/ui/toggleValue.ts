/** Takes a value out of a list, or adds it as the last one. */
export const toggleValue = <Value>(list: readonly Value[], value: Value) =>
  list.includes(value) ? list.filter((other) => other !== value) : [...list, value];
