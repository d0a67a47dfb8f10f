import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { UNMARKED_DAYS } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { useColors } from '#/ui/theme/use-colors';

interface UnmarkedAlertProps {
  count: number;
  onOpen: () => void;
}

/** Leads to the bookings that are over, and of which nobody has said whether the client came. */
export function UnmarkedAlert({ count, onOpen }: UnmarkedAlertProps) {
  const t = useT();
  const { warningText } = useColors();
  return (
    <BusinessCard rows tone="warning">
      <BusinessRow
        title={
          count === 1
            ? t('quorvane.agenda.dashboard.unmarked-one')
            : t('quorvane.agenda.dashboard.unmarked-many', { n: count })
        }
        subtitle={t('quorvane.agenda.dashboard.unmarked-hint', { n: UNMARKED_DAYS })}
        left={<Ionicons aria-hidden name="alert-circle-outline" size={24} color={warningText} />}
        onPress={onOpen}
        testID="today-unmarked"
      />
    </BusinessCard>
  );
}
