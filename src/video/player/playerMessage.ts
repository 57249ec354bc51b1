/**
 * Sorts an error code into one of three groups and returns the configured text stored under that
 * group's name.
 */
const codes = {
  VIDEO_MESSAGE_AFTER_SALE: [
    400901, 102003, 120007, 340404, 360012, 361012, 380121, 380398, 395404, 395456, 102004, 102000, 120002,
    120001, 340415, 340402, 395402,
  ],
  VIDEO_MESSAGE_BACKGROUND: [400035, 120010, 105002, 340403, 360009, 400036],
  VIDEO_MESSAGE_SERVICE_PROVIDER: [
    400034, 395406, 395557, 102009, 120006, 120008, 150000, 320001, 320015, 320018, 10100, 10101, 149999,
  ],
};

/** What the configuration tells the user of a failed start. */
export const playerMessage = (errorCode?: string, config?: Partial<Record<string, string>>) => {
  if (!errorCode || !config) return undefined;
  // Text that is no number becomes NaN, which no group includes, so "timeout" ends at
  // VIDEO_MESSAGE_OTHER just as "7" does.
  const code = Number(errorCode);
  const key = Object.entries(codes).find(([, group]) => group.includes(code))?.[0];
  return config[key ?? 'VIDEO_MESSAGE_OTHER'];
};
