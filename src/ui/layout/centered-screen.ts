export const FORM_MAX_WIDTH = 640;

/** Options for a stack's form screens, so that they don't stretch across a tablet. */
export const centeredScreen = {
  contentStyle: { width: '100%', maxWidth: FORM_MAX_WIDTH, alignSelf: 'center' },
} as const;
