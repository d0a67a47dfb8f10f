import { View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import type { YearMonth } from '#/ui/format/calendar';
import { monthNames } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

interface DateCardMonthsProps {
  shown: YearMonth;
  canShow: (month: YearMonth) => boolean;
  onSelect: (month: YearMonth) => void;
}

/** The months of the shown year. */
export function DateCardMonths({ shown, canShow, onSelect }: DateCardMonthsProps) {
  const styles = useStyles();
  return (
    <View style={styles.months}>
      {monthNames(useLanguage()).map((name, index) => {
        const month = { year: shown.year, month: index };
        const isShown = index === shown.month;
        const isDisabled = !canShow(month);
        return (
          <Pressable
            key={name}
            selected={isShown}
            disabled={isDisabled}
            onPress={() => onSelect(month)}
            style={[styles.month, isShown && styles.shown, isDisabled && styles.disabled]}
          >
            <AppText bold={isShown}>{name}</AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  months: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'space-around',
  },
  month: {
    width: '25%',
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.md,
  },
  shown: { backgroundColor: colors.selected },
  disabled: { opacity: 0.35 },
}));
