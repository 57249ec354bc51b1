/** The middle one of an odd number of measurements. */
export const median = (values) => values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)];
