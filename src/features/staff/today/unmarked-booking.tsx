import { useLanguage, useT } from '#/core/texts/use-t';
import type { AgendaBooking } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { ButtonRow } from '#/ui/business/button-row';
import { shiftDate } from '#/ui/format/calendar';
import { weekdayAndDay } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface UnmarkedBookingProps {
  booking: AgendaBooking;
  /** YYYY-MM-DD. */
  today: string;
  artistName: string | null;
  mayMark: boolean;
  isBeingMarked: boolean;
  disabled: boolean;
  onOpen: () => void;
  onMark: (status: 'completed' | 'no-show') => void;
}

/** A booking that is over. */
export function UnmarkedBooking(props: UnmarkedBookingProps) {
  const { booking, today, artistName, mayMark, isBeingMarked, disabled, onOpen, onMark } = props;
  const { id, date, startTime, clientName } = booking;
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const day = () => {
    if (date === today) return t('quorvane.agenda.today');
    if (date === shiftDate(today, -1)) return t('quorvane.agenda.summary.yesterday');
    return weekdayAndDay(date, language);
  };
  const button = (status: 'completed' | 'no-show') => (
    <BusinessButton
      variant="secondary"
      title={t(`quorvane.agenda.status.${status}`)}
      disabled={disabled}
      onPress={() => onMark(status)}
      testID={`unmarked-${id}-${status}`}
      style={[styles.button, status === 'completed' && styles.completed]}
    />
  );
  return (
    <BusinessCard>
      <BusinessRow
        title={[day(), startTime, clientName].join(' · ')}
        right={
          <AppText variant="small" tone="tertiary">
            {artistName ?? t('quorvane.agenda.artist')}
          </AppText>
        }
        onPress={onOpen}
        testID={`unmarked-${id}`}
        style={styles.row}
      />
      {isBeingMarked && <Loading afterMs={0} />}
      {mayMark && !isBeingMarked && (
        <ButtonRow wraps>
          {button('completed')}
          {button('no-show')}
        </ButtonRow>
      )}
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { minHeight: 44, paddingHorizontal: 0, paddingVertical: 0 },
  button: { minHeight: 44, paddingVertical: spacing.sm },
  completed: { borderColor: colors.success, backgroundColor: colors.successSoft },
}));
