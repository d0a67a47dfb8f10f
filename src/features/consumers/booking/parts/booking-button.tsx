import { type StyleProp, type ViewStyle } from 'react-native';

import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { bookingRadius, useBookingColors } from './booking-colors';

interface BookingButtonProps {
  title: string;
  onPress: () => void;
  secondary?: boolean;
  disabled?: boolean;
  busy?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function BookingButton(props: BookingButtonProps) {
  const { title, onPress, secondary = false, disabled = false, busy = false, testID, style } = props;
  const colors = useBookingColors();
  const styles = useStyles();
  return (
    <Pressable
      aria-label={title}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      testID={testID}
      style={[styles.button, secondary && styles.secondary, disabled && styles.disabled, style]}
    >
      {busy ? (
        <Loading inline afterMs={0} color={colors.accentContrast} />
      ) : (
        <Text style={[styles.label, (secondary || disabled) && styles.plainLabel]}>{title}</Text>
      )}
    </Pressable>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  button: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.sm,
    borderRadius: bookingRadius.pill,
    backgroundColor: booking.accent,
  },
  secondary: { backgroundColor: booking.surfaceMuted },
  disabled: { backgroundColor: booking.unavailable },
  label: { fontSize: 16, fontWeight: '700', textAlign: 'center', color: booking.accentContrast },
  plainLabel: { color: booking.text },
}));
