/** Within a window, gives the focus back to where it was before. Phones do so by themselves. */
export const FocusReturn = () => null;
