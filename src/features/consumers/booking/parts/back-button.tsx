import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';

import { bookingRadius, useBookingColors } from './booking-colors';

interface BackButtonProps {
  onPress: () => void;
  /** Leaves the booking instead of going one step back. */
  closes?: boolean;
  disabled?: boolean;
}

export function BackButton({ onPress, closes = false, disabled = false }: BackButtonProps) {
  const t = useT();
  const colors = useBookingColors();
  const styles = useStyles();
  return (
    <Pressable
      aria-label={t(closes ? 'quorvane.common.close' : 'quorvane.common.back')}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      testID="booking-back"
      style={[styles.circle, disabled && styles.faded]}
    >
      <Ionicons name={closes ? 'close' : 'chevron-back'} size={20} color={colors.text} />
    </Pressable>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  circle: {
    minWidth: 36,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: bookingRadius.pill,
    backgroundColor: booking.surfaceMuted,
  },
  faded: { opacity: 0.6 },
}));
