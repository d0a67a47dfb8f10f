import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { monthOf, shiftMonth } from '#/ui/format/calendar';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { spacing } from '#/ui/theme/scales';

import { AgendaMonthCalendar } from './agenda-month-calendar';
import { useMonthDots } from './use-month-dots';

interface JumpCalendarProps {
  access: AgendaAccess;
  /** The one to leave. */
  date: string;
  onPick: (date: string) => void;
}

interface AgendaJumpToDateProps extends JumpCalendarProps {
  visible: boolean;
  onClose: () => void;
}

export function AgendaJumpToDate({ visible, onClose, ...calendar }: AgendaJumpToDateProps) {
  const t = useT();
  return (
    <BottomSheet
      visible={visible}
      label={t('quorvane.agenda.pick-date')}
      onClose={onClose}
      testID="agenda-jump-sheet"
    >
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <JumpCalendar {...calendar} />
      </ScrollView>
      <BusinessButton
        variant="secondary"
        title={t('quorvane.common.close')}
        onPress={onClose}
        testID="agenda-jump-close"
      />
    </BottomSheet>
  );
}

/** Begins, each time that the sheet opens, with the month that one comes from. */
function JumpCalendar({ access, date, onPick }: JumpCalendarProps) {
  const { today } = useCompanyClock();
  const [month, setMonth] = useState(monthOf(date));
  const { dots } = useMonthDots(access, month, today);
  return (
    <AgendaMonthCalendar
      month={month}
      dots={dots}
      today={today}
      selectedDate={date}
      isSteady
      onMonthChange={(months) => setMonth((shown) => shiftMonth(shown, months))}
      onToday={() => onPick(today)}
      onSelect={onPick}
    />
  );
}

const styles = StyleSheet.create({
  // To the edges of the sheet, so that no focus ring is cut off.
  body: { flexGrow: 0, marginHorizontal: -spacing.lg },
  content: { paddingHorizontal: spacing.lg, paddingVertical: 2 },
});
