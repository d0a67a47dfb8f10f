import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { agendaNote } from '#/features/staff/agenda/data/agenda-note';
import { useChargedBookingIds } from '#/features/staff/agenda/data/use-charged-booking-ids';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { AgendaFilterSheet } from '#/features/staff/agenda/filter/agenda-filter-sheet';
import { FilterButton } from '#/features/staff/agenda/filter/filter-button';
import { useAgendaFilter } from '#/features/staff/agenda/filter/use-agenda-filter';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { longDayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { TopBar } from '#/ui/layout/top-bar';
import { useIsFirstScreen } from '#/ui/layout/use-is-first-screen';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { AgendaDayList } from './agenda-day-list';
import { AgendaMonthCalendar } from './agenda-month-calendar';
import { useAgendaMonthView } from './use-agenda-month-view';

export function AgendaScreen() {
  const access = useAgendaAccess();
  return access && <AgendaMonthView access={access} />;
}

function AgendaMonthView({ access }: { access: AgendaAccess }) {
  const t = useT();
  const router = useRouter();
  const language = useLanguage();
  const styles = useStyles();
  const { textMuted } = useColors();
  const scrollColumn = useScrollColumn();
  const isFirst = useIsFirstScreen();
  const { today } = useCompanyClock();
  const [isFilterOpen, setFilterOpen] = useState(false);
  const { filter, setFilter, artists, typesOffered, filtered, active } = useAgendaFilter(access);
  const view = useAgendaMonthView(filtered, today);
  const { selectedDate, day } = view;
  const note = agendaNote(access, view.isOffline);
  const chargedIds = useChargedBookingIds(access.owner.companyId, selectedDate);
  return (
    <View style={styles.screen}>
      <TopBar
        title={t('quorvane.agenda.title')}
        backTestID={isFirst ? undefined : 'agenda-back'}
        right={<FilterButton active={active} onPress={() => setFilterOpen(true)} />}
      />
      <AgendaFilterSheet
        visible={isFilterOpen}
        filter={filter}
        artists={artists}
        showTypes={typesOffered}
        onChange={setFilter}
        onClose={() => setFilterOpen(false)}
      />
      {note && <OfflineStrip text={t(note)} testID="agenda-offline" />}
      <AgendaDayList
        {...scrollColumn}
        bookings={day.bookings}
        absences={day.absences}
        artists={view.artists}
        chargedIds={chargedIds}
        onOpenBooking={(id) => router.push({ pathname: '/agenda-booking', params: { id } })}
        onOpenAbsence={(id) =>
          router.push({ pathname: '/agenda-absence', params: { id, date: selectedDate } })
        }
        ListHeaderComponent={
          <View style={note && styles.belowStrip}>
            <AgendaMonthCalendar
              month={view.month}
              dots={view.dots}
              today={today}
              selectedDate={selectedDate}
              onMonthChange={view.changeMonth}
              onToday={view.goToday}
              onSelect={(date) => {
                view.select(date);
                router.push({ pathname: '/agenda-day', params: { date } });
              }}
            />
            <AppText role="heading" aria-level={2} bold style={styles.day}>
              {longDayLabel(selectedDate, language)}
            </AppText>
          </View>
        }
        ListEmptyComponent={
          <NoEntries isPending={day.isPending} isError={day.isError} onRetry={view.refresh} />
        }
        refreshControl={<PullToRefresh onRefresh={view.refresh} tintColor={textMuted} />}
        testID="agenda-screen"
      />
    </View>
  );
}

interface NoEntriesProps {
  isPending: boolean;
  isError: boolean;
  onRetry: () => unknown;
}

function NoEntries({ isPending, isError, onRetry }: NoEntriesProps) {
  const t = useT();
  const styles = useStyles();
  if (isPending) return <Loading />;
  if (isError) return <Notice text={t('quorvane.agenda.load-failed')} onRetry={onRetry} />;
  return (
    <AppText tone="secondary" style={styles.empty}>
      {t('quorvane.agenda.day-empty')}
    </AppText>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  belowStrip: { marginTop: spacing.sm },
  day: { marginTop: spacing.lg, marginBottom: spacing.sm },
  empty: { paddingVertical: spacing.lg, textAlign: 'center' },
}));
