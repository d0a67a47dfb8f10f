export const reportsKeyboard = false;

/** Every scroll counts as a drag here, also the one that brings a focused input into view: it would lose the focus. */
export const keyboardScrollProps = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'none',
} as const;
