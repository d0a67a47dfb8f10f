import { type Href, useRouter } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import {
  addChoices,
  type AgendaAccess,
  canCloseBusiness,
  canCreateAbsences,
  canCreateBookings,
  snapToSlot,
} from '#/modules/agenda';
import { longDayLabel } from '#/ui/format/date-labels';
import { toTime } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { Notice } from '#/ui/kit/notice';
import { TopBar } from '#/ui/layout/top-bar';
import { useHasScreen } from '#/ui/layout/use-has-screen';
import { useIsJustShown } from '#/ui/layout/use-is-just-shown';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { AddButton, type AddChoice } from './add-button';
import { DayNavigation } from './day-navigation';
import { AgendaDayTimeline } from './timeline/agenda-day-timeline';
import { useAgendaDayView } from './use-agenda-day-view';

interface AgendaDayViewProps {
  access: AgendaAccess;
  /** The first to be shown. */
  initialDate: string;
}

/** A day of the agenda, from which people work. */
export function AgendaDayView({ access, initialDate }: AgendaDayViewProps) {
  const { companyId } = access.owner;
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const hasScreen = useHasScreen();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const isCompact = useWindowClass() === 'compact';
  const session = useActingCompanySession();
  const view = useAgendaDayView(access, initialDate);
  const { date, timeline } = view;

  const mayBook = hasScreen('/agenda-new') && canCreateBookings(session, companyId);
  const hasAbsences = hasScreen('/agenda-absence');
  const choices = addChoices({
    booking: mayBook,
    absence: hasAbsences && canCreateAbsences(session, companyId),
    closure: hasAbsences && canCloseBusiness(session, companyId),
  });
  const open = (pathname: string, params: Record<string, string>) => {
    if (hasScreen(pathname)) router.push({ pathname, params } as unknown as Href);
  };
  const add = (choice: AddChoice) => {
    if (choice === 'booking') open('/agenda-new', { date });
    else open('/agenda-absence', { date, ...(choice === 'closure' && { business: '1' }) });
  };
  const isJustShown = useIsJustShown();
  const newBooking = (employeeId: string, minute: number) => {
    if (isJustShown()) return;
    const time = toTime(snapToSlot(minute, timeline.axis, view.slotInterval));
    open('/agenda-new', { date, employeeId, time });
  };

  return (
    <View style={styles.screen}>
      <TopBar title={longDayLabel(date, language)} backTestID="agenda-day-back" />
      <DayNavigation isToday={view.isToday} onShift={view.shift} onToday={view.goToday} />
      {view.isOffline && (
        <AppText variant="small" style={styles.offline} testID="agenda-offline">
          {t('quorvane.agenda.offline')}
        </AppText>
      )}
      {view.isError ? (
        <Notice text={t('quorvane.agenda.load-failed')} onRetry={view.refresh} />
      ) : (
        <View style={[styles.day, { paddingBottom: insets.bottom + (isCompact ? 88 : 16) }]}>
          <AgendaDayTimeline
            date={date}
            timeline={timeline}
            columns={view.columns}
            ownEmployeeId={view.ownEmployeeId}
            isToday={view.isToday}
            nowMinutes={view.nowMinutes}
            isPending={view.isPending}
            serviceName={view.serviceName}
            onSwipeDay={view.shift}
            onOpenBooking={(id) => open('/agenda-booking', { id })}
            onPressSlot={mayBook ? newBooking : undefined}
            onOpenAbsence={(id) => open('/agenda-absence', { id, date })}
          />
        </View>
      )}
      <AddButton choices={choices} onAdd={add} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  offline: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    textAlign: 'center',
    color: colors.warningText,
    backgroundColor: colors.warningSoft,
  },
  day: { flex: 1 },
}));
