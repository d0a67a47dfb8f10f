import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaBooking, bookingActions, type BookingStatus, UNMARKED_DAYS } from '#/modules/agenda';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';
import { useUpdateBookingStatus } from '#/queries/agenda/use-update-booking-status';
import { ClientSheet } from '#/ui/business/client-sheet';
import { AppText } from '#/ui/kit/app-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { UnmarkedBooking } from './unmarked-booking';

interface UnmarkedSheetProps {
  visible: boolean;
  bookings: readonly AgendaBooking[];
  /** YYYY-MM-DD. */
  today: string;
  companyId: string;
  artistName: (employeeId: string) => string | null;
  onOpenBooking: (bookingId: string) => void;
  onClose: () => void;
}

/** Says of each booking that is over whether the client came. */
export function UnmarkedSheet(props: UnmarkedSheetProps) {
  const { visible, bookings, today, companyId, artistName, onOpenBooking, onClose } = props;
  const t = useT();
  const session = useActingCompanySession();
  const { isPending, variables, mutateAsync } = useUpdateBookingStatus(companyId);
  const oneAtATime = useOneAtATime();
  const mark = ({ id, status }: AgendaBooking, next: BookingStatus) =>
    oneAtATime(() => mutateAsync({ id, current: status, next }).catch(showAgendaFailure));
  return (
    <ClientSheet
      visible={visible}
      title={t('quorvane.agenda.summary.unmarked-title')}
      onClose={onClose}
      scroll={false}
      maxHeight="75%"
      testID="unmarked-sheet"
    >
      <AppText variant="small" tone="tertiary">
        {t('quorvane.agenda.summary.unmarked-hint', { n: UNMARKED_DAYS })}
      </AppText>
      <FlatList
        data={bookings}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <UnmarkedBooking
            booking={item}
            today={today}
            artistName={artistName(item.employeeId)}
            mayMark={bookingActions(session, companyId, item.employeeId).changeStatus}
            isBeingMarked={isPending && variables.id === item.id}
            disabled={isPending}
            onOpen={() => onOpenBooking(item.id)}
            onMark={(next) => mark(item, next)}
          />
        )}
        ListEmptyComponent={<AppText>{t('quorvane.agenda.summary.unmarked-empty')}</AppText>}
        windowSize={LIST_WINDOW}
        initialNumToRender={8}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </ClientSheet>
  );
}

const styles = StyleSheet.create({
  // To the edges of the sheet, so that no focus ring is cut off.
  list: { marginHorizontal: -spacing.lg },
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: 2 },
});
