import type { ViewProps } from 'react-native';

import type { YearMonth } from '#/ui/format/calendar';

interface DayKeys {
  gridProps: ViewProps;
  /** 0 for the day that the keyboard comes to, -1 for those that the arrows lead on to. */
  tabIndexOf: (date: string) => 0 | -1 | undefined;
}

/** Phones find the way from day to day by themselves. */
export function useDayKeys(
  _month: YearMonth,
  _selectedDate: string,
  _onMonthChange: (months: 1 | -1) => void,
): DayKeys {
  return { gridProps: {}, tabIndexOf: () => undefined };
}
