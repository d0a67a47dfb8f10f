import { FlatList, type FlatListProps } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { bookingStatusIcon, withStatusIcon } from '#/features/staff/agenda/data/booking-status-icon';
import type { AgendaArtist, AgendaBooking, DayAbsence } from '#/modules/agenda';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { useColors } from '#/ui/theme/use-colors';

import { DayListRow, type DayListRowProps } from './day-list-row';

interface AgendaDayListProps extends Omit<FlatListProps<DayListRowProps>, 'data' | 'renderItem'> {
  bookings: readonly AgendaBooking[];
  absences: readonly DayAbsence[];
  artists: readonly AgendaArtist[];
  /** The bookings that have been paid for, at least in part. */
  chargedIds?: ReadonlySet<string>;
  onOpenBooking: (id: string) => void;
  onOpenAbsence: (id: string) => void;
}

/** Who is away on a day, and who comes. */
export function AgendaDayList(props: AgendaDayListProps) {
  const { bookings, absences, artists, chargedIds, onOpenBooking, onOpenAbsence, ...list } = props;
  const t = useT();
  const { calendar } = useColors();
  const artistsById = new Map(artists.map((artist) => [artist.id, artist]));

  const absenceRow = (absence: DayAbsence): DayListRowProps => {
    const { key, dayOffId, employeeId, startTime, endTime, description } = absence;
    return {
      color: calendar.dayOff,
      time: startTime && endTime ? `${startTime} – ${endTime}` : t('quorvane.agenda.all-day'),
      title:
        employeeId === null
          ? t('quorvane.agenda.business-closed')
          : [artistsById.get(employeeId)?.name, t('quorvane.agenda.day-off')].filter(Boolean).join(' · '),
      detail: description,
      onPress: dayOffId === null ? undefined : () => onOpenAbsence(dayOffId),
      testID: `agenda-absence-${key}`,
    };
  };
  const bookingRow = (booking: AgendaBooking): DayListRowProps => {
    const { id, employeeId, startTime, endTime, clientName, status } = booking;
    const artist = artistsById.get(employeeId);
    return {
      color: artist?.color ?? calendar.appointment,
      time: `${startTime} – ${endTime}`,
      title: withStatusIcon(clientName, bookingStatusIcon(status, chargedIds?.has(id) ?? false)),
      isCancelled: status === 'cancelled',
      detail: [artist?.name, t(`quorvane.agenda.status.${status}`)].filter(Boolean).join(' · '),
      onPress: () => onOpenBooking(id),
      testID: `agenda-booking-${id}`,
    };
  };
  return (
    <FlatList
      {...list}
      data={[...absences.map(absenceRow), ...bookings.map(bookingRow)]}
      keyExtractor={({ testID }) => testID}
      renderItem={({ item }) => <DayListRow {...item} />}
      windowSize={LIST_WINDOW}
      initialNumToRender={6}
      // More at a time would hold up a frame.
      maxToRenderPerBatch={3}
    />
  );
}
