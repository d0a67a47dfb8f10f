import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { MonthDot } from '#/modules/agenda';
import { monthGrid, type YearMonth } from '#/ui/format/calendar';
import { monthTitle, weekdayLabels } from '#/ui/format/date-labels';
import { Pressable, type PressableProps } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { MonthDay } from './month-day';
import { useDayKeys } from './use-day-keys';
import { useMonthSwipe } from './use-month-swipe';

interface AgendaMonthCalendarProps {
  month: YearMonth;
  /** By date; a day without any is left out. */
  dots: ReadonlyMap<string, readonly MonthDot[]>;
  today: string;
  selectedDate: string;
  /** Keeps its height, so that the buttons stay where they are above what stands on its end. */
  isSteady?: boolean;
  onMonthChange: (months: 1 | -1) => void;
  onToday: () => void;
  onSelect: (date: string) => void;
}

/** A month whose dots tell what its days hold. What it shows is up to the screen. */
export function AgendaMonthCalendar(props: AgendaMonthCalendarProps) {
  const { month, dots, today, selectedDate, isSteady, onMonthChange, onToday, onSelect } = props;
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const title = monthTitle(month, language);
  const { gridProps, tabIndexOf } = useDayKeys(month, selectedDate, onMonthChange);
  return (
    <View {...useMonthSwipe(onMonthChange)} style={styles.calendar}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} aria-live="polite" style={styles.title}>
          {title}
        </Text>
        <HeaderButton onPress={onToday} testID="agenda-today">
          <Text style={styles.today}>{t('quorvane.agenda.today')}</Text>
        </HeaderButton>
        <HeaderButton
          aria-label={t('quorvane.agenda.previous-month')}
          onPress={() => onMonthChange(-1)}
          testID="agenda-prev-month"
        >
          <Ionicons name="chevron-back" size={18} color={colors.text} />
        </HeaderButton>
        <HeaderButton
          aria-label={t('quorvane.agenda.next-month')}
          onPress={() => onMonthChange(1)}
          testID="agenda-next-month"
        >
          <Ionicons name="chevron-forward" size={18} color={colors.text} />
        </HeaderButton>
      </View>
      {/* The days say their weekdays themselves. */}
      <View aria-hidden style={styles.week}>
        {weekdayLabels(language).map((label) => (
          <Text key={label} style={styles.weekday}>
            {label}
          </Text>
        ))}
      </View>
      <View role="grid" aria-label={title} {...gridProps} style={isSteady && styles.sixWeeks}>
        {monthGrid(month.year, month.month).map((week, index) => (
          <View key={index} role="row" style={styles.week}>
            {week.map((date, weekday) => (
              <View key={date ?? weekday} role="cell" style={styles.cell}>
                {date && (
                  <MonthDay
                    date={date}
                    dots={dots.get(date)}
                    isToday={date === today}
                    isSelected={date === selectedDate}
                    tabIndex={tabIndexOf(date)}
                    onPress={() => onSelect(date)}
                  />
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

function HeaderButton(props: PressableProps & { children: ReactNode }) {
  const styles = useStyles();
  return <Pressable {...props} hitSlop={7} style={styles.button} />;
}

const useStyles = makeStyles((colors) => ({
  calendar: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    // Selecting text would end a swipe.
    userSelect: 'none',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.md },
  title: { flex: 1, fontSize: 18, fontWeight: '800', color: colors.text },
  button: {
    minWidth: 34,
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    borderWidth: 1,
    borderColor: colors.borderStrong,
  },
  today: { paddingHorizontal: spacing.md, fontSize: 14, fontWeight: '600', color: colors.text },
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    paddingBottom: spacing.xs,
    fontSize: 12,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.textMuted,
  },
  cell: { flex: 1, aspectRatio: 1 },
  sixWeeks: { aspectRatio: 7 / 6 },
}));
