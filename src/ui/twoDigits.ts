/** A count as clocks and dates write it: 7 as "07". */
export const twoDigits = (value: number) => String(value).padStart(2, '0');
