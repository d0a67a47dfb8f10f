import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { bookingRadius } from './booking-colors';

/** What the steps of a booking have in common. */
export const useBookingStyles = makeStyles(({ booking }) => ({
  screen: { flex: 1, backgroundColor: booking.bg },
  /** Wide windows keep one column in their middle. */
  column: { width: '100%', maxWidth: FORM_MAX_WIDTH, alignSelf: 'center' },
  /** Within the column; rows that scroll sideways go from edge to edge. */
  inset: { paddingHorizontal: spacing.lg },
  topBar: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingBottom: 10 },
  content: { gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xl },
  /** Stays at the bottom while the rest scrolls beneath it. */
  footer: {
    paddingTop: spacing.lg,
    borderTopLeftRadius: bookingRadius.lg,
    borderTopRightRadius: bookingRadius.lg,
    backgroundColor: booking.surface,
    boxShadow: `0 -4px 16px ${booking.shadow}1F`,
  },
  stack: { gap: spacing.md },
  card: {
    borderRadius: bookingRadius.md,
    borderWidth: 1,
    borderColor: booking.border,
    backgroundColor: booking.surface,
  },
  buttons: { alignSelf: 'stretch', gap: spacing.md },
  title: { flexShrink: 1, fontSize: 20, fontWeight: '800', color: booking.text },
  name: { fontSize: 16, fontWeight: '700', color: booking.text },
  link: { fontSize: 15, fontWeight: '700', color: booking.accent },
  muted: { fontSize: 13, color: booking.textMuted },
}));
