/** A score as cards show it: a whole one as it is, any other with one decimal. */
export const formatScore = (value?: number | string): number | string => {
  const score = Number(value || 0);
  // Half a tenth goes up, which the binary number may lie just below.
  return Number.isInteger(score) ? score : (Math.round(Number((score * 10).toPrecision(12))) / 10).toFixed(1);
};
