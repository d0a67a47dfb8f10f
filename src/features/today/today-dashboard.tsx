import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { cashAccess, useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, topServicesOfMonth } from '#/modules/agenda';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { DashboardHeader } from './dashboard-header';
import { DayFigures } from './day-figures';
import { DayNotices } from './day-notices';
import { NextBookingCard } from './next-booking-card';
import { TopServices } from './top-services';
import { UnmarkedAlert } from './unmarked-alert';
import { UnmarkedSheet } from './unmarked-sheet';
import { useDashboardView } from './use-dashboard-view';
import { useTodaySummary } from './use-today-summary';

interface TodayDashboardProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
}

/** The company's home: what the day brings to the business, or to whoever looks at it. */
export function TodayDashboard({ access, today }: TodayDashboardProps) {
  const { companyId, scope } = access.owner;
  const t = useT();
  const router = useRouter();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const { textMuted } = useColors();
  const isCompact = useWindowClass() === 'compact';
  const collapseOnScroll = useCollapseOnScroll();
  const [isUnmarkedOpen, setUnmarkedOpen] = useState(false);

  const session = useActingCompanySession();
  const employeeId = session?.employeeId ?? null;
  const { readBook } = cashAccess(session, companyId);
  const [chosenView, setView] = useDashboardView('business');
  const mayChooseView = employeeId !== null && (scope !== 'own' || readBook);
  const view = mayChooseView ? chosenView : employeeId === null ? 'business' : 'mine';
  const isMine = view === 'mine';

  const shown = isMine && scope !== 'own' ? { ...access, visible: new Set([employeeId!]) } : access;
  const day = useTodaySummary(shown, today);
  const { summary, recentBookings, serviceName } = day;
  const { next, notices, unmarked } = summary;
  const artistName = (id: string) => day.artistName(id) ?? t('quorvane.agenda.artist');
  const topServices = topServicesOfMonth({ bookings: recentBookings, today, visible: shown.visible });
  const openBooking = (id: string) => router.push({ pathname: '/agenda-booking', params: { id } });

  const alerts = unmarked.length > 0 && (
    <UnmarkedAlert count={unmarked.length} onOpen={() => setUnmarkedOpen(true)} />
  );
  const overview = (
    <>
      <DayFigures
        title={t(isMine ? 'quorvane.agenda.dashboard.my-day' : 'quorvane.agenda.dashboard.today')}
        timeline={day.timeline}
        occupancy={summary.occupancy}
      />
      {next && (
        <NextBookingCard
          next={next}
          serviceName={serviceName(next.booking.serviceId)}
          artistName={isMine ? undefined : artistName(next.booking.employeeId)}
          onOpen={() => openBooking(next.booking.id)}
        />
      )}
      {notices.length > 0 && (
        <DayNotices
          title={t(
            scope === 'own' ? 'quorvane.agenda.summary.free-title' : 'quorvane.agenda.summary.notices',
          )}
          notices={notices}
          artistName={artistName}
        />
      )}
    </>
  );
  const month = topServices.length > 0 && (
    <TopServices
      title={t(
        isMine ? 'quorvane.agenda.dashboard.my-top-services' : 'quorvane.agenda.dashboard.top-services',
      )}
      services={topServices}
      serviceName={serviceName}
    />
  );

  const body = () => {
    if (day.isError) return <Notice text={t('quorvane.agenda.load-failed')} onRetry={day.refresh} />;
    if (day.isPending) return <Loading />;
    return (
      <ScrollView
        {...collapseOnScroll}
        contentContainerStyle={[styles.page, { paddingBottom: insets.bottom + (isCompact ? 120 : 24) }]}
        refreshControl={<PullToRefresh onRefresh={day.refresh} tintColor={textMuted} />}
        testID="today-page"
      >
        <View style={styles.column}>
          {alerts}
          {overview}
          {isCompact && month}
        </View>
        {!isCompact && <View style={styles.column}>{month}</View>}
      </ScrollView>
    );
  };

  return (
    <View style={styles.screen} testID="today-screen">
      <View style={styles.top}>
        <DashboardHeader today={today} />
        {mayChooseView && (
          <SegmentedControl
            options={[
              { value: 'business', label: t('quorvane.agenda.dashboard.my-business') },
              { value: 'mine', label: t('quorvane.agenda.dashboard.my-view') },
            ]}
            value={view}
            onChange={setView}
            testID="today-view"
          />
        )}
      </View>
      {day.isOffline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="today-offline" />}
      {body()}
      <UnmarkedSheet
        visible={isUnmarkedOpen}
        bookings={unmarked}
        today={today}
        companyId={companyId}
        artistName={day.artistName}
        onOpenBooking={(id) => {
          setUnmarkedOpen(false);
          openBooking(id);
        }}
        onClose={() => setUnmarkedOpen(false)}
      />
    </View>
  );
}

const PAGE_MAX_WIDTH = 1100;

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  top: {
    width: '100%',
    maxWidth: PAGE_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
  page: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: PAGE_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
  },
  column: { flex: 1, gap: spacing.md },
}));
