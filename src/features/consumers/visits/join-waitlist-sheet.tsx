import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { joinChoices, type JoinWaitlistRequest, WaitlistJoinError } from '#/modules/waitlist';
import { useJoinWaitlist } from '#/queries/visits/use-waitlist';
import { formatSlotTime, type TimeFormat } from '#/ui/format/times';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDate } from '#/ui/format/visit-dates';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { showFailure } from './visit-alerts';

/** A taken time that somebody would like to have. */
export interface JoinSheetRequest {
  companyId: string;
  serviceId: string;
  serviceName: string;
  /** Null for anyone. */
  employeeId: string | null;
  employeeName: string | null;
  date: string;
  /** HH:MM, seconds allowed. */
  time: string;
  durationMinutes: number;
  /** When the day's last slot ends, HH:MM:SS. */
  dayEnd: string;
  timeFormat: TimeFormat;
}

interface JoinWaitlistSheetProps {
  /** Null while the sheet is closed. */
  request: JoinSheetRequest | null;
  onClose: () => void;
}

export function JoinWaitlistSheet({ request, onClose }: JoinWaitlistSheetProps) {
  return request && <OpenSheet request={request} onClose={onClose} />;
}

function OpenSheet({ request, onClose }: { request: JoinSheetRequest; onClose: () => void }) {
  const t = useT();
  const styles = useStyles();
  const { booking } = useColors();
  const date = formatVisitDate(request.date, useNow(), useLanguage());
  const { mutateAsync: joinWaitlist, isPending: isJoining } = useJoinWaitlist();
  const oneAtATime = useOneAtATime();

  const fromTime = request.time.length === 5 ? `${request.time}:00` : request.time;
  const { exact, range } = joinChoices(fromTime, request.durationMinutes, request.dayEnd);
  const timeText = (time: string) => formatSlotTime(time, request.timeFormat);

  const join = async (window: Pick<JoinWaitlistRequest, 'fromTime' | 'toTime'>) => {
    const { companyId, serviceId, employeeId, date } = request;
    try {
      const joined = await joinWaitlist(
        { companyId, serviceId, employeeId, date, ...window },
        // Runs only as long as this very sheet is open.
        { onSuccess: onClose },
      );
      showAlert({
        title: t(joined?.alreadyJoined ? 'quorvane.waitlist.already-joined' : 'quorvane.waitlist.joined'),
        message: t('quorvane.waitlist.joined-body'),
      });
    } catch (error) {
      const isKnown = error instanceof WaitlistJoinError;
      showFailure(error, { title: t(isKnown ? error.messageKey : 'quorvane.waitlist.error.generic') });
    }
  };

  return (
    <BottomSheet
      visible
      label={t('quorvane.waitlist.sheet-title')}
      onClose={onClose}
      grabberColor={booking.border}
      testID="waitlist-sheet"
      style={styles.sheet}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.bell}>
          <Ionicons aria-hidden name="notifications-outline" size={28} color={booking.accent} />
        </View>
        <AppText role="heading" variant="title" style={styles.title}>
          {t('quorvane.waitlist.sheet-title')}
        </AppText>
        <AppText style={styles.muted}>
          {[request.serviceName, request.employeeName ?? t('quorvane.booking.anyone'), date].join(' · ')}
        </AppText>
        {isJoining ? (
          <Loading afterMs={0} color={booking.accent} />
        ) : (
          <View style={styles.choices}>
            <Button
              title={t('quorvane.waitlist.only-at', { time: timeText(exact.fromTime) })}
              onPress={() => oneAtATime(() => join(exact))}
              testID="waitlist-join-exact"
              style={styles.exact}
            />
            {range.toTime > exact.toTime && (
              <Button
                variant="secondary"
                title={t('quorvane.waitlist.any-between', {
                  from: timeText(range.fromTime),
                  to: timeText(range.toTime),
                })}
                onPress={() => oneAtATime(() => join(range))}
                testID="waitlist-join-range"
                style={styles.range}
              />
            )}
          </View>
        )}
        <AppText variant="small" style={styles.muted}>
          {t('quorvane.waitlist.sheet-hint')}
        </AppText>
        <Button
          variant="ghost"
          title={t('quorvane.common.cancel')}
          onPress={onClose}
          testID="waitlist-sheet-close"
        />
      </ScrollView>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  sheet: { paddingHorizontal: 0, paddingTop: spacing.sm, backgroundColor: booking.surface },
  content: { gap: spacing.md, paddingHorizontal: spacing.xl },
  bell: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: radii.pill,
    backgroundColor: booking.accentSoft,
  },
  title: { textAlign: 'center', color: booking.text },
  muted: { textAlign: 'center', color: booking.textMuted },
  choices: { gap: spacing.sm },
  exact: { borderRadius: radii.pill, backgroundColor: booking.accent },
  range: { borderRadius: radii.pill, borderColor: booking.accent, backgroundColor: 'transparent' },
}));
