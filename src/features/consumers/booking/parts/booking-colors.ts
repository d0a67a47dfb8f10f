import type { Palette } from '#/ui/theme/palette';
import { useColors } from '#/ui/theme/use-colors';

/** The corners of the booking screens: sheets and the footer, cards, badges and buttons. */
export const bookingRadius = { lg: 20, md: 14, pill: 999 };

export function useBookingColors(): Palette['booking'] {
  return useColors().booking;
}
