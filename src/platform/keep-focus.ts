/** Spread onto a view, leaves the focus where it is when somebody presses there. Phones do so by themselves. */
export const keepFocus: object = {};
