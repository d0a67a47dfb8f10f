import { useRouter } from 'expo-router';
import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { MismatchAlert } from '#/features/staff/finance/business/mismatch-alert';
import { MyFigures } from '#/features/staff/finance/mine/my-figures';
import { cashAccess, useActingCompanySession } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { NO_BUSINESS_FINANCE } from '#/modules/finance';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';
import { useMoney } from '#/queries/company-settings/use-money';
import { useBusinessFinance } from '#/queries/finance/use-business-finance';
import { useMyFinance } from '#/queries/finance/use-my-finance';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { BusinessFigures } from './business-figures';
import { DashboardHeader } from './dashboard-header';
import { DASHBOARD_MAX_WIDTH, DashboardPage } from './dashboard-page';
import { DayAhead } from './day-ahead';
import { DayOverview } from './day-overview';
import { DayPayments } from './day-payments';
import { type DashboardSection, SectionSwitch } from './section-switch';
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
  const isCompact = useWindowClass() === 'compact';
  const [section, setSection] = useState<DashboardSection>('summary');
  const [isUnmarkedOpen, setUnmarkedOpen] = useState(false);

  const session = useActingCompanySession();
  const employeeId = session?.employeeId ?? null;
  const cash = cashAccess(session, companyId);
  const [chosenView, setView] = useDashboardView('business');
  const mayChooseView = employeeId !== null && (scope !== 'own' || cash.readBook);
  const view = mayChooseView ? chosenView : employeeId === null ? 'business' : 'mine';
  const isMine = view === 'mine';
  const showsCollections = cash.billing && !isMine;

  const shown = isMine && scope !== 'own' ? { ...access, visible: new Set([employeeId!]) } : access;
  const day = useTodaySummary(shown, today);
  const business = useBusinessFinance(companyId, today, cash.readBook);
  const mine = useMyFinance(companyId, employeeId, today, true);
  const charges = useChargeStatuses(companyId, today.slice(0, 7), showsCollections);
  const { money } = useMoney(companyId);

  const finance = isMine ? mine : business;
  const isOffline = day.isOffline || (finance.data !== null && finance.isSyncFailed);
  const refresh = () =>
    Promise.all([day.refresh(), business.refetch(), mine.refetch(), showsCollections && charges.refetch()]);

  // Nothing moves down for an alert that comes later.
  const isPending = day.isPending || (!isMine && cash.readBook && !business.isStoredRead);
  // The day shows before anything else is drawn.
  const isDayDrawn = useDeferredValue(!isPending, false);

  const { unmarked } = day.summary;
  const alerts = (
    <>
      {unmarked.length > 0 && <UnmarkedAlert count={unmarked.length} onOpen={() => setUnmarkedOpen(true)} />}
      {!isMine && <MismatchAlert finance={business.data ?? NO_BUSINESS_FINANCE} money={money} />}
    </>
  );
  const overview = (
    <DayOverview
      summary={day.summary}
      timeline={day.timeline}
      artistName={day.artistName}
      serviceName={day.serviceName}
      isMine={isMine}
      ownOnly={scope === 'own'}
    />
  );
  const payments = isDayDrawn && <DayPayments access={access} today={today} isOfflineTold={isOffline} />;
  const figures = isDayDrawn && (
    <>
      {isMine && employeeId !== null && (
        <MyFigures access={access} employeeId={employeeId} today={today} finance={mine} />
      )}
      {!isMine && cash.readBook && (
        <BusinessFigures companyId={companyId} today={today} cash={cash} finance={business} />
      )}
      {/* Those above have their room by then. */}
      {(finance.data || finance.isError || !(isMine || cash.readBook)) && (
        <TopServices access={shown} today={today} isMine={isMine} serviceName={day.serviceName} />
      )}
    </>
  );

  // In one column, the payments take the place of all else; in two, that of the day, which moves to the other side.
  const arePaymentsAlone = isCompact && section === 'collections' && showsCollections;
  const left = (
    <>
      {alerts}
      {isCompact || !showsCollections ? overview : payments}
      {isCompact && figures}
    </>
  );
  const right = (
    <>
      {showsCollections && overview}
      {figures}
    </>
  );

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
        {showsCollections && isCompact && (
          <SectionSwitch access={access} today={today} section={section} onChange={setSection} />
        )}
      </View>
      {isOffline && !day.isError && (
        <OfflineStrip text={t('quorvane.agenda.offline')} testID="today-offline" />
      )}
      {day.isError ? (
        <Notice text={t('quorvane.agenda.load-failed')} onRetry={refresh} />
      ) : isPending ? (
        <Loading />
      ) : (
        <DashboardPage
          // Another view or section begins at its top.
          key={`${view} ${section}`}
          left={arePaymentsAlone ? payments : left}
          right={!isCompact && right}
          onRefresh={refresh}
        />
      )}
      {isDayDrawn && <DayAhead access={access} today={today} />}
      <UnmarkedSheet
        visible={isUnmarkedOpen}
        bookings={unmarked}
        today={today}
        companyId={companyId}
        artistName={day.artistName}
        onOpenBooking={(id) => {
          setUnmarkedOpen(false);
          router.push({ pathname: '/agenda-booking', params: { id } });
        }}
        onClose={() => setUnmarkedOpen(false)}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  top: {
    width: '100%',
    maxWidth: DASHBOARD_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
}));
