import { View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import { monthGrid, type YearMonth } from '#/ui/format/calendar';
import { dayLabel, weekdayLetter } from '#/ui/format/date-labels';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

// From a Monday to a Sunday.
const WEEK = Array.from({ length: 7 }, (_, index) => `2026-09-${String(7 + index).padStart(2, '0')}`);

interface DateCardDaysProps {
  month: YearMonth;
  selected: string | null;
  today: string;
  canSelect: (date: string) => boolean;
  onSelect: (date: string) => void;
}

export function DateCardDays({ month, selected, today, canSelect, onSelect }: DateCardDaysProps) {
  const language = useLanguage();
  const styles = useStyles();
  return (
    <>
      {/* The days say their weekdays themselves. */}
      <View aria-hidden style={styles.week}>
        {WEEK.map((date) => (
          <Text key={date} style={styles.weekday}>
            {weekdayLetter(date, language)}
          </Text>
        ))}
      </View>
      {monthGrid(month.year, month.month, 1).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((date, weekday) => {
            if (!date) return <View key={weekday} style={styles.day} />;
            const isSelected = date === selected;
            const isDisabled = !canSelect(date);
            return (
              <Pressable
                key={date}
                aria-label={dayLabel(date, language, true)}
                selected={isSelected}
                disabled={isDisabled}
                onPress={() => onSelect(date)}
                testID={`date-${date}`}
                style={[styles.day, isDisabled && styles.disabled]}
              >
                <View style={[styles.face, date === today && styles.today, isSelected && styles.selected]}>
                  <Text style={[styles.number, isSelected && styles.selectedNumber]}>
                    {Number(date.slice(8))}
                  </Text>
                </View>
              </Pressable>
            );
          })}
        </View>
      ))}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    height: 24,
    fontSize: 12,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.textMuted,
  },
  day: {
    flex: 1,
    minWidth: 0,
    minHeight: 0,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.35 },
  face: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  today: { borderWidth: 1, borderColor: colors.textMuted },
  selected: { borderWidth: 0, backgroundColor: colors.primary },
  number: { fontSize: 15, color: colors.text },
  selectedNumber: { fontWeight: '700', color: colors.onPrimary },
}));
