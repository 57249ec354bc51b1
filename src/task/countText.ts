/** A count as a badge shows it: never more than two digits. */
export const countText = (count?: number) => (count && count > 99 ? '99+' : String(count || 0));
