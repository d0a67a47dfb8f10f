import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { MonthDot } from '#/modules/agenda';
import { longDayLabel } from '#/ui/format/date-labels';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

interface MonthDayProps {
  date: string;
  dots?: readonly MonthDot[];
  isToday: boolean;
  isSelected: boolean;
  tabIndex?: 0 | -1;
  onPress: () => void;
}

export function MonthDay({ date, dots = [], isToday, isSelected, tabIndex, onPress }: MonthDayProps) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const kinds = dots.map(({ kind }) => kind);
  const artists = t('quorvane.agenda.filter.artists');
  const spoken = [
    longDayLabel(date, language),
    isToday && t('quorvane.agenda.today'),
    kinds.includes('off') && t('quorvane.agenda.filter.days-off'),
    kinds.includes('appointment') && t('quorvane.agenda.filter.appointments'),
    kinds.includes('artist') && `${artists}: ${dots.length}`,
    kinds.includes('overflow') && `${artists}: 4+`,
  ];
  return (
    <Pressable
      aria-label={spoken.filter(Boolean).join('. ')}
      selected={isSelected}
      tabIndex={tabIndex}
      onPress={onPress}
      testID={`agenda-day-${date}`}
      style={[styles.day, isSelected && styles.selectedDay]}
    >
      <Text style={[styles.number, isSelected && styles.selectedNumber, isToday && styles.today]}>
        {Number(date.slice(8))}
      </Text>
      <View style={styles.dots}>
        {dots.map((dot, index) => (
          <View
            key={index}
            style={[
              styles.dot,
              styles[dot.kind],
              dot.kind === 'artist' && dot.color !== null && { backgroundColor: dot.color },
            ]}
          />
        ))}
      </View>
    </Pressable>
  );
}

const useStyles = makeStyles(({ text, primary, selected, calendar }) => ({
  day: {
    flex: 1,
    minWidth: 0,
    minHeight: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: radii.pill,
  },
  selectedDay: { backgroundColor: selected },
  number: { fontSize: 15, fontWeight: '600', color: text },
  selectedNumber: { fontWeight: '800' },
  today: { fontWeight: '800', color: primary },
  dots: { height: 7, flexDirection: 'row', alignItems: 'center', gap: 2 },
  dot: { width: 5, height: 5, borderRadius: radii.pill },
  off: { backgroundColor: calendar.dayOff },
  appointment: { backgroundColor: calendar.appointment },
  overflow: { width: 7, height: 7, backgroundColor: calendar.overflow },
  artist: { backgroundColor: calendar.unknownArtist },
}));
