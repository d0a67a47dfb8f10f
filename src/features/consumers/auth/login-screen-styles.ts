import { makeStyles } from '#/ui/theme/make-styles';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';

import { AUTH_COLUMN_WIDTH } from './auth-screen-styles';

export const BUTTON_HEIGHT = 52;
export const BUTTON_RADIUS = 14;

export const useLoginScreenStyles = makeStyles((colors) => {
  const column = { width: '100%', maxWidth: AUTH_COLUMN_WIDTH, alignSelf: 'center' } as const;
  return {
    screen: { flex: 1, backgroundColor: colors.bg },
    content: { flexGrow: 1 },
    contentWide: { flexDirection: 'row' },
    hero: {
      paddingHorizontal: spacing.xl,
      paddingBottom: spacing.xxl,
      backgroundColor: colors.warmSurface,
      borderBottomLeftRadius: radii.xl,
      borderBottomRightRadius: radii.xl,
    },
    heroWide: {
      flex: 1,
      justifyContent: 'center',
      margin: spacing.lg,
      borderTopLeftRadius: radii.xl,
      borderTopRightRadius: radii.xl,
    },
    heroColumn: { ...column, gap: spacing.sm },
    titleWide: { fontSize: 34 },
    icon: { width: 48, height: 48, borderRadius: radii.md, marginBottom: spacing.sm },
    form: { flex: 1, padding: spacing.xl },
    formWide: { justifyContent: 'center' },
    controls: { ...column, gap: spacing.md },
    appleButton: { height: BUTTON_HEIGHT },
    googleButton: {
      minHeight: BUTTON_HEIGHT,
      borderRadius: BUTTON_RADIUS,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.borderStrong,
      backgroundColor: colors.bg,
    },
    googleLabel: { fontSize: fontSizes.body + 1, fontWeight: '600', flexShrink: 1 },
    disabled: { opacity: 0.5 },
    divider: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginVertical: spacing.xs },
    hairline: { flex: 1, height: 1, backgroundColor: colors.border },
    emailField: { minHeight: BUTTON_HEIGHT, borderRadius: BUTTON_RADIUS, paddingHorizontal: spacing.lg },
    sendButton: { minHeight: BUTTON_HEIGHT, borderRadius: BUTTON_RADIUS },
    terms: { ...column, flexGrow: 1, justifyContent: 'flex-end', marginTop: spacing.xl },
    termsWide: { flexGrow: 0 },
  };
});
