/** Lets a tap beside a popup's panel and the back button do the same. */
export const dismissedBy = (dismiss: () => void) => ({
  onPressOverlay: dismiss,
  onRequestClose: () => {
    dismiss();
    return true;
  },
});
