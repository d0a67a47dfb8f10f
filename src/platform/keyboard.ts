/** Whether the system tells when its keyboard comes and goes. */
export const reportsKeyboard = true;

/** For scroll views that hold inputs: a drag puts the keyboard away, and a control answers the first tap. */
export const keyboardScrollProps = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'on-drag',
} as const;
