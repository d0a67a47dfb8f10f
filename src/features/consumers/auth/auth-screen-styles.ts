import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

export const AUTH_COLUMN_WIDTH = 400;

export const useAuthScreenStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  content: { flexGrow: 1, justifyContent: 'center', alignItems: 'center' },
  column: {
    width: '100%',
    maxWidth: AUTH_COLUMN_WIDTH + 2 * spacing.xl,
    padding: spacing.xl,
    gap: spacing.md,
  },
  /** Where the window is wider than the column, a card stands out from the background. */
  screenWide: { backgroundColor: colors.warmSurface },
  columnWide: { backgroundColor: colors.bg, borderRadius: radii.xl, paddingVertical: spacing.xxl },
  hint: { marginBottom: spacing.md, lineHeight: 19 },
  button: { marginTop: spacing.sm },
}));
