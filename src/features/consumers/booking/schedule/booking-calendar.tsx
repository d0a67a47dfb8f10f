import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { monthGrid, type YearMonth } from '#/ui/format/calendar';
import { dayLabel, monthTitle, weekdayLabels } from '#/ui/format/date-labels';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

interface BookingCalendarProps {
  month: YearMonth;
  /** The dates with free times. */
  available: ReadonlySet<string>;
  /** Further dates that can be chosen. */
  selectable?: ReadonlySet<string>;
  selectedDate: string | null;
  canGoPrev: boolean;
  canGoNext: boolean;
  isLoading: boolean;
  onMonthChange: (step: 1 | -1) => void;
  onSelect: (date: string) => void;
}

export function BookingCalendar(props: BookingCalendarProps) {
  const { month, available, selectable, selectedDate, canGoPrev, canGoNext, isLoading } = props;
  const t = useT();
  const language = useLanguage();
  const colors = useBookingColors();
  const shared = useBookingStyles();
  const styles = useStyles();
  return (
    <View style={[shared.card, styles.calendar]}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={shared.name}>
          {monthTitle(month, language)}
        </Text>
        {isLoading && <Loading inline color={colors.textMuted} />}
        <View style={styles.arrows}>
          <MonthButton
            icon="chevron-back"
            label={t('quorvane.booking.previous-month')}
            disabled={!canGoPrev}
            onPress={() => props.onMonthChange(-1)}
            testID="booking-prev-month"
          />
          <MonthButton
            icon="chevron-forward"
            label={t('quorvane.booking.next-month')}
            disabled={!canGoNext}
            onPress={() => props.onMonthChange(1)}
            testID="booking-next-month"
          />
        </View>
      </View>
      <View style={styles.week}>
        {weekdayLabels(language).map((label) => (
          <Text key={label} style={styles.weekday}>
            {label}
          </Text>
        ))}
      </View>
      {monthGrid(month.year, month.month).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((date, weekday) =>
            date ? (
              <Day
                key={date}
                date={date}
                isAvailable={available.has(date)}
                isSelectable={selectable?.has(date) ?? false}
                isSelected={date === selectedDate}
                onPress={() => props.onSelect(date)}
              />
            ) : (
              <View key={weekday} style={styles.day} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

interface MonthButtonProps {
  icon: 'chevron-back' | 'chevron-forward';
  label: string;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

function MonthButton({ icon, label, disabled, onPress, testID }: MonthButtonProps) {
  const colors = useBookingColors();
  const styles = useStyles();
  return (
    <Pressable
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[styles.arrow, disabled && styles.faded]}
    >
      <Ionicons name={icon} size={20} color={colors.text} />
    </Pressable>
  );
}

interface DayProps {
  date: string;
  isAvailable: boolean;
  isSelectable: boolean;
  isSelected: boolean;
  onPress: () => void;
}

function Day({ date, isAvailable, isSelectable, isSelected, onPress }: DayProps) {
  const t = useT();
  const name = dayLabel(date, useLanguage());
  const styles = useStyles();
  const isClosed = !isAvailable && !isSelectable;
  return (
    <Pressable
      aria-label={isAvailable ? name : `${name}. ${t('quorvane.waitlist.state.gone')}`}
      selected={isSelected}
      disabled={isClosed}
      onPress={onPress}
      testID={`booking-day-${date}`}
      style={styles.day}
    >
      <View style={[styles.dayFace, isSelected && styles.selectedFace]}>
        <Text
          style={[styles.number, !isAvailable && styles.unavailable, isSelected && styles.selectedNumber]}
        >
          {Number(date.slice(8))}
        </Text>
        <View
          style={[
            styles.dot,
            isAvailable && styles.availableDot,
            isSelected && isAvailable && styles.selectedDot,
          ]}
        />
      </View>
    </Pressable>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  calendar: { marginHorizontal: spacing.lg, paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.sm },
  arrows: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  arrow: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: bookingRadius.pill,
  },
  faded: { opacity: 0.35 },
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    paddingVertical: spacing.xs,
    fontSize: 12,
    textAlign: 'center',
    color: booking.textMuted,
  },
  day: {
    flex: 1,
    minWidth: 0,
    // Else a finger on a very narrow window finds the next day.
    overflow: 'hidden',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.md,
  },
  dayFace: {
    width: '100%',
    maxWidth: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    borderRadius: radii.md,
  },
  selectedFace: { backgroundColor: booking.accentSoft },
  number: { fontSize: 15, fontWeight: '600', color: booking.text },
  unavailable: { fontWeight: '400', color: booking.unavailable },
  selectedNumber: { fontWeight: '800', color: booking.accent },
  dot: { width: 5, height: 5, borderRadius: bookingRadius.pill },
  availableDot: { backgroundColor: booking.available },
  selectedDot: { backgroundColor: booking.accent },
}));
