/** The frame in which the page plays the phone turns with it; a narrow window is turned by its user. */
const turn = (isTurned: boolean) => globalThis.frameElement?.classList.toggle('turned', isTurned);

export const orientation = {
  lockPortrait: async () => {
    turn(false);
  },
  lockLandscape: async () => {
    turn(true);
  },
};
