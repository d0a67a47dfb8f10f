import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { monthOf, shiftMonth } from '#/ui/format/calendar';
import { BottomSheet } from '#/ui/kit/bottom-sheet';

import { AgendaMonthCalendar } from './agenda-month-calendar';
import { useMonthDots } from './use-month-dots';

interface AgendaJumpToDateProps {
  access: AgendaAccess;
  visible: boolean;
  /** The one to leave. */
  date: string;
  onPick: (date: string) => void;
  onClose: () => void;
}

/** Opens with the month that one comes from. */
export function AgendaJumpToDate({ access, visible, date, onPick, onClose }: AgendaJumpToDateProps) {
  const t = useT();
  const { today } = useCompanyClock();
  const [shown, setShown] = useState({ visible, month: monthOf(date) });
  if (shown.visible !== visible) setShown({ visible, month: visible ? monthOf(date) : shown.month });
  const { dots } = useMonthDots(access, shown.month, today);
  return (
    <BottomSheet
      visible={visible}
      label={t('quorvane.agenda.pick-date')}
      onClose={onClose}
      testID="agenda-jump-sheet"
    >
      <AgendaMonthCalendar
        month={shown.month}
        dots={dots}
        today={today}
        selectedDate={date}
        isSteady
        onMonthChange={(months) => setShown(({ month }) => ({ visible, month: shiftMonth(month, months) }))}
        onToday={() => onPick(today)}
        onSelect={onPick}
      />
      <BusinessButton
        variant="secondary"
        title={t('quorvane.common.close')}
        onPress={onClose}
        testID="agenda-jump-close"
      />
    </BottomSheet>
  );
}
