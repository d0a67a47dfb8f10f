import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import type { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import type { TimeSlot } from '#/modules/booking-flow';
import { formatSlotTime, type TimeFormat } from '#/ui/format/times';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { SideScroller } from '#/ui/layout/side-scroller';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface TimeSlotPickerProps {
  slots: readonly TimeSlot[];
  selectedTime: string | null;
  timeFormat: TimeFormat;
  onSelect: (time: string) => void;
  serviceId: string;
  /** Without it, taken times don't show. */
  onBusy?: (time: string) => void;
}

export function TimeSlotPicker(props: TimeSlotPickerProps) {
  const { slots, selectedTime, timeFormat, onSelect, serviceId, onBusy } = props;
  const t = useT();
  const colors = useBookingColors();
  const styles = useStyles();
  const inView = useRef<View>(null);
  // On a busy day, the first free time may lie far behind those that are taken.
  const timeInView = selectedTime ?? slots.find(({ available }) => available)?.time;
  return (
    <SideScroller chosen={inView} contentContainerStyle={styles.row}>
      {slots.map(({ time, available }) => {
        const text = formatSlotTime(time, timeFormat);
        const isSelected = time === selectedTime;
        if (available) {
          return (
            <Pressable
              key={time}
              ref={time === timeInView ? inView : undefined}
              selected={isSelected}
              onPress={() => onSelect(time)}
              testID={`booking-time-${serviceId}-${time}`}
              style={[styles.pill, isSelected && styles.selected]}
            >
              <Text style={[styles.time, isSelected && styles.selectedTime]}>{text}</Text>
            </Pressable>
          );
        }
        return (
          onBusy && (
            <Pressable
              key={time}
              aria-label={`${text}. ${t('quorvane.waitlist.sheet-title')}`}
              onPress={() => onBusy(time)}
              testID={`booking-busy-${serviceId}-${time}`}
              style={[styles.pill, styles.taken]}
            >
              <Text style={[styles.time, styles.takenTime]}>{text}</Text>
              <Ionicons name="notifications-outline" size={14} color={colors.textMuted} />
            </Pressable>
          )
        );
      })}
    </SideScroller>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  row: { flexGrow: 1, gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.xs },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: bookingRadius.pill,
    borderWidth: 1,
    borderColor: booking.border,
    backgroundColor: booking.surface,
  },
  selected: { borderColor: booking.accent, backgroundColor: booking.accent },
  taken: { borderStyle: 'dashed', borderColor: booking.unavailable, backgroundColor: booking.surfaceMuted },
  time: { fontSize: 15, fontWeight: '600', color: booking.text },
  selectedTime: { color: booking.accentContrast },
  takenTime: { fontWeight: '400', color: booking.textMuted, textDecorationLine: 'line-through' },
}));
