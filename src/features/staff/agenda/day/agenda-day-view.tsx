import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage, useT } from '#/core/texts/use-t';
import { AgendaBookingDetail } from '#/features/staff/agenda/booking/agenda-booking-detail';
import { agendaNote } from '#/features/staff/agenda/data/agenda-note';
import { useChargedBookingIds } from '#/features/staff/agenda/data/use-charged-booking-ids';
import { AgendaFilterSheet } from '#/features/staff/agenda/filter/agenda-filter-sheet';
import { FilterButton } from '#/features/staff/agenda/filter/filter-button';
import { useAgendaFilter } from '#/features/staff/agenda/filter/use-agenda-filter';
import { AgendaJumpToDate } from '#/features/staff/agenda/month/agenda-jump-to-date';
import { useActingCompanySession } from '#/modules/accounts';
import {
  addChoices,
  type AgendaAccess,
  canCloseBusiness,
  canCreateAbsences,
  canCreateBookings,
  snapToSlot,
} from '#/modules/agenda';
import { enterPane, FocusReturn } from '#/platform/focus-return';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { longDayLabel } from '#/ui/format/date-labels';
import { toTime } from '#/ui/format/times';
import { Notice } from '#/ui/kit/notice';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

import { AddButton, type AddChoice } from './add-button';
import { agendaDetailMode } from './agenda-detail-mode';
import { DayNavigation } from './day-navigation';
import { DayTopBar } from './day-top-bar';
import { AgendaDayTimeline } from './timeline/agenda-day-timeline';
import { useAgendaDayView } from './use-agenda-day-view';

interface AgendaDayViewProps {
  access: AgendaAccess;
  /** The one of the address: the first to be shown. */
  initialDate: string;
}

interface Selection {
  id: string;
  /** Whose block in the day was pressed: from there, people go on to the other services of a visit. */
  openerId: string;
  date: string;
  mode: string;
}

const DETAIL_WIDTH = 380;

/** A day of the agenda, from which people work. */
export function AgendaDayView({ access, initialDate }: AgendaDayViewProps) {
  const { companyId } = access.owner;
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const windowClass = useWindowClass();
  const session = useActingCompanySession();
  const [openSheet, setOpenSheet] = useState<'filter' | 'date' | null>(null);
  const closeSheet = () => setOpenSheet(null);

  const { filter, setFilter, artists, typesOffered, filtered, active } = useAgendaFilter(access);
  const view = useAgendaDayView(filtered, initialDate);
  const { date, isToday, timeline } = view;
  const note = agendaNote(access, view.isOffline);
  const chargedIds = useChargedBookingIds(companyId, date);

  // So that a page that is loaded again shows the same day.
  const navigation = useNavigation<{ setParams: (parameters: { date?: string }) => void }>();
  useEffect(() => {
    if (date !== initialDate) navigation.setParams({ date: isToday ? undefined : date });
  }, [date, initialDate, isToday, navigation]);

  // As long as nobody knows how many columns there will be, nothing takes their room.
  const isBlank = view.isPending && timeline.columns.length === 0;
  const mode = isBlank ? 'screen' : agendaDetailMode(windowClass, timeline.columns.length);
  // On another day, or where details open elsewhere, it hides until people come back.
  const [selection, setSelection] = useState<Selection | null>(null);
  const selected = selection?.date === date && selection.mode === mode ? selection : null;
  const pane = useRef<View>(null);
  const select = (id: string, openerId = id) => {
    setSelection({ id, openerId, date, mode });
    enterPane(pane);
  };
  const detail = selected && (
    <FocusReturn key={selected.openerId}>
      <AgendaBookingDetail
        access={access}
        bookingId={selected.id}
        embedded={{
          onClose: () => setSelection(null),
          onSelect: (id) => select(id, selected.openerId),
        }}
      />
    </FocusReturn>
  );

  const mayBook = canCreateBookings(session, companyId);
  const choices = addChoices({
    booking: mayBook,
    absence: canCreateAbsences(session, companyId),
    closure: canCloseBusiness(session, companyId),
  });
  const add = (choice: AddChoice) => {
    if (choice === 'booking') router.push({ pathname: '/agenda-new', params: { date } });
    else
      router.push({
        pathname: '/agenda-absence',
        params: { date, business: choice === 'closure' ? '1' : undefined },
      });
  };
  const newBooking = (employeeId: string, minute: number) => {
    const time = toTime(snapToSlot(minute, timeline.axis, view.slotInterval));
    router.push({ pathname: '/agenda-new', params: { date, employeeId, time } });
  };
  const openBooking = (id: string) => router.push({ pathname: '/agenda-booking', params: { id } });
  const openAbsence = (id: string) => router.push({ pathname: '/agenda-absence', params: { id, date } });
  const isBeside = mode === 'docked' || selected !== null;

  return (
    <View style={styles.screen}>
      <DayTopBar
        title={longDayLabel(date, language)}
        onPressTitle={() => setOpenSheet('date')}
        onOpenMonth={() => router.push('/agenda')}
        right={<FilterButton active={active} onPress={() => setOpenSheet('filter')} />}
      />
      <AgendaFilterSheet
        visible={openSheet === 'filter'}
        filter={filter}
        artists={artists}
        showTypes={typesOffered}
        onChange={setFilter}
        onClose={closeSheet}
      />
      <DayNavigation isToday={isToday} onShift={view.shift} onToday={view.goToday} />
      {note && <OfflineStrip text={t(note)} testID="agenda-offline" />}
      {view.isError ? (
        <Notice text={t('quorvane.agenda.load-failed')} onRetry={view.refresh} />
      ) : (
        <View style={styles.row}>
          <View
            style={[styles.day, { paddingBottom: insets.bottom + (windowClass === 'compact' ? 88 : 16) }]}
          >
            <AgendaDayTimeline
              date={date}
              timeline={timeline}
              columns={view.columns}
              ownEmployeeId={view.ownEmployeeId}
              chargedIds={chargedIds}
              isToday={isToday}
              nowMinutes={view.nowMinutes}
              isPending={view.isPending}
              serviceName={view.serviceName}
              onSwipeDay={view.shift}
              onOpenBooking={mode === 'screen' ? openBooking : select}
              onPressSlot={mayBook ? newBooking : undefined}
              onOpenAbsence={openAbsence}
            />
          </View>
          {mode === 'docked' && (
            <View ref={pane} style={styles.dock} testID="agenda-dock">
              {detail || <Notice icon="calendar-outline" text={t('quorvane.agenda.dock-empty')} />}
            </View>
          )}
          {mode === 'floating' && detail && (
            <View
              ref={pane}
              style={[styles.floating, { bottom: insets.bottom + 16 }]}
              testID="agenda-floating-detail"
            >
              {detail}
            </View>
          )}
        </View>
      )}
      <AddButton choices={choices} onAdd={add} right={isBeside ? DETAIL_WIDTH + 32 : 20} />
      <AgendaJumpToDate
        access={access}
        visible={openSheet === 'date'}
        date={date}
        onClose={closeSheet}
        onPick={(picked) => {
          closeSheet();
          view.goToDay(picked);
        }}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  row: { flex: 1, flexDirection: 'row' },
  day: { flex: 1 },
  dock: {
    width: DETAIL_WIDTH,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.border,
  },
  floating: {
    position: 'absolute',
    top: 4,
    right: 12,
    width: DETAIL_WIDTH,
    overflow: 'hidden',
    borderRadius: radii.xl,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    boxShadow: `0 8px 24px ${colors.shadow}33`,
  },
}));
