/**
 * Lets what the app was started for pass once. Screens that are drawn anew after a failure ask for it again, and would
 * be led back to what has failed.
 */
export const onlyOnce = () => {
  let passed: string | null;
  return (start: string | null) => {
    if (start === passed) return undefined;
    passed = start;
    return start;
  };
};
