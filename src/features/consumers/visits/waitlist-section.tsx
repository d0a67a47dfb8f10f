import Ionicons from '@expo/vector-icons/Ionicons';
import { Link } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useLanguage, useT } from '#/core/texts/use-t';
import type { WaitlistEntry } from '#/modules/waitlist';
import { useLeaveWaitlist } from '#/queries/visits/use-waitlist';
import { FailedRead } from '#/ui/business/failed-read';
import { formatSlotTime } from '#/ui/format/times';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDate } from '#/ui/format/visit-dates';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { showAlert } from '#/ui/kit/show-alert';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { showFailure } from './visit-alerts';

export function WaitlistSection({ waitlist }: { waitlist: LocalFirstResult<WaitlistEntry[]> }) {
  const t = useT();
  const styles = useStyles();
  const entries = waitlist.data ?? [];
  if (entries.length === 0 && !waitlist.isError) return null;
  return (
    <View style={styles.section} testID="waitlist-section">
      <AppText role="heading" aria-level={2} variant="title">
        {t('quorvane.waitlist.section-title')}
      </AppText>
      {waitlist.isError && <FailedRead onRetry={waitlist.refetch} />}
      {entries.map((entry) => (
        <EntryCard key={entry.id} entry={entry} />
      ))}
    </View>
  );
}

function EntryCard({ entry }: { entry: WaitlistEntry }) {
  const styles = useStyles();
  const isOffered = offerOf(entry) !== null;
  return (
    <View style={[styles.card, isOffered && styles.offered]} testID={`waitlist-entry-${entry.id}`}>
      {isOffered ? (
        <Link push asChild href="/notificaciones">
          <Pressable style={styles.details}>
            <EntryDetails entry={entry} />
          </Pressable>
        </Link>
      ) : (
        <View style={styles.details}>
          <EntryDetails entry={entry} />
        </View>
      )}
      <LeaveButton entry={entry} />
    </View>
  );
}

function EntryDetails({ entry }: { entry: WaitlistEntry }) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const now = useNow();
  const { companyId, companyName, companyProfilePhotoBlobId: blobId, employeeName } = entry;
  const offer = offerOf(entry);
  const dayOf = (date: string) => formatVisitDate(date, now, language);
  const timeOf = (time: string) => formatSlotTime(time, '24h');
  return (
    <>
      <View style={styles.line}>
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={28} />
        <AppText bold numberOfLines={1} style={styles.fill}>
          {companyName}
        </AppText>
      </View>
      <AppText>{[entry.serviceName, employeeName].filter(Boolean).join(' · ')}</AppText>
      <AppText variant="small" tone="secondary">
        {entry.fromDate === entry.toDate
          ? t('quorvane.waitlist.window-day', {
              day: dayOf(entry.fromDate),
              from: timeOf(entry.fromTime),
              to: timeOf(entry.toTime),
            })
          : t('quorvane.waitlist.window-range', { from: dayOf(entry.fromDate), to: dayOf(entry.toDate) })}
      </AppText>
      {offer ? (
        <View style={styles.line}>
          <Ionicons name="flash" size={16} color={colors.warning} />
          <AppText variant="small" bold style={[styles.fill, styles.offerText]}>
            {t('quorvane.waitlist.offered', {
              day: dayOf(offer.date),
              time: timeOf(offer.startTime),
              employee: offer.employeeName,
            })}
          </AppText>
          <Ionicons name="chevron-forward" size={16} color={colors.warning} />
        </View>
      ) : (
        <View style={styles.line}>
          <Ionicons aria-hidden name="time-outline" size={16} color={colors.textMuted} />
          <AppText variant="small" tone="muted" style={styles.fill}>
            {t('quorvane.waitlist.waiting')}
          </AppText>
        </View>
      )}
    </>
  );
}

function LeaveButton({ entry: { id, serviceName } }: { entry: WaitlistEntry }) {
  const t = useT();
  const styles = useStyles();
  const { mutateAsync: leaveWaitlist, isPending: isLeaving } = useLeaveWaitlist();
  const leave = async () => {
    try {
      await leaveWaitlist(id);
    } catch (error) {
      showFailure(error, { title: t('quorvane.common.try-again') });
    }
  };
  const ask = () =>
    showAlert({
      title: t('quorvane.waitlist.leave-title'),
      message: t('quorvane.waitlist.leave-body', { service: serviceName }),
      buttons: [
        { text: t('quorvane.common.no'), style: 'cancel' },
        { text: t('quorvane.waitlist.leave-yes'), style: 'destructive', onPress: leave },
      ],
    });
  if (isLeaving) return <Loading inline afterMs={0} style={styles.leave} />;
  return (
    <Pressable onPress={ask} testID={`waitlist-leave-${id}`} style={styles.leave}>
      <AppText variant="small" tone="danger" bold>
        {t('quorvane.waitlist.leave')}
      </AppText>
    </Pressable>
  );
}

/** What an entry tells of an offer counts only while it is offered. */
function offerOf({ status, offer }: WaitlistEntry) {
  return status === 'offered' ? offer : null;
}

const useStyles = makeStyles((colors) => ({
  section: { gap: spacing.sm },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    borderRadius: radii.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    backgroundColor: colors.surfaceMuted,
  },
  offered: { borderColor: colors.warningBorder, backgroundColor: colors.warningSoft },
  details: { flex: 1, gap: spacing.xs, padding: spacing.md, borderRadius: radii.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  offerText: { color: colors.warningText },
  leave: { minHeight: 52, justifyContent: 'center', paddingHorizontal: spacing.md, borderRadius: radii.md },
}));
