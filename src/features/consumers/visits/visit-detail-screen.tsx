import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFetching, useQueryClient } from '@tanstack/react-query';
import { Link, useRouter } from 'expo-router';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { isToCome, type Visit } from '#/modules/bookings';
import { useCancelVisit, useConfirmVisit } from '#/queries/visits/use-visit-actions';
import { useCachedVisit, useVisits, VISITS_KEY } from '#/queries/visits/use-visits';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDate, formatVisitInstant, formatVisitTime } from '#/ui/format/visit-dates';
import { companyGreeting, openWhatsApp } from '#/ui/format/whatsapp';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { Pressable } from '#/ui/kit/pressable';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { askToCancelVisit, showVisitFailure } from './visit-alerts';
import { isConfirmationOpen } from './visit-status';
import { VisitStatusBadge } from './visit-status-badge';

export function VisitDetailScreen({ id }: { id: string }) {
  const t = useT();
  const visit = useCachedVisit(id);
  return (
    <ScrollPage title={t('quorvane.visit.title')} testID="visit">
      {visit ? <VisitDetail visit={visit} /> : <NoVisit />}
    </ScrollPage>
  );
}

/** The visits don't hold it, or not yet. */
function NoVisit() {
  const t = useT();
  const { isSyncFailed, refetch } = useVisits();
  const isReading = useIsFetching({ queryKey: VISITS_KEY }) > 0;
  if (isReading) return <Loading />;
  if (isSyncFailed) return <Notice onRetry={refetch} />;
  return <Notice icon="calendar-outline" text={t('quorvane.visit.not-found')} />;
}

function VisitDetail({ visit }: { visit: Visit }) {
  const t = useT();
  const router = useRouter();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const now = useNow();
  const { companyName, companySlug, companyContactWhatsApp: whatsApp, procedures } = visit;
  return (
    <>
      <CompanyRow visit={visit} />
      <View style={styles.block}>
        <AppText variant="small" tone="tertiary">
          {t('quorvane.visit.when')}
        </AppText>
        <AppText bold>{whenOf(visit, now, language)}</AppText>
      </View>
      <View style={styles.block}>
        <AppText variant="small" tone="tertiary">
          {t(procedures.length === 1 ? 'quorvane.visit.service' : 'quorvane.visit.services')}
        </AppText>
        {procedures.map(({ serviceName, employeeName }, index) => (
          <View key={index}>
            <AppText bold>{serviceName}</AppText>
            <AppText variant="small" tone="secondary">
              {t('quorvane.visit.with-employee', { name: employeeName })}
            </AppText>
          </View>
        ))}
      </View>
      <Answers visit={visit} />
      <Button
        variant="secondary"
        icon={<Ionicons name="calendar-outline" size={20} color={colors.text} />}
        title={t('quorvane.visit.book-again')}
        onPress={() => router.push({ pathname: '/agendar/[slug]', params: { slug: companySlug } })}
        testID="visit-book-again"
      />
      {whatsApp ? (
        <Button
          variant="secondary"
          icon={<Ionicons name="logo-whatsapp" size={20} color={colors.success} />}
          title={t('quorvane.common.write-whatsapp')}
          onPress={() => openWhatsApp(whatsApp, companyGreeting(companyName))}
          testID="visit-whatsapp"
        />
      ) : null}
    </>
  );
}

function CompanyRow({ visit }: { visit: Visit }) {
  const t = useT();
  const styles = useStyles();
  const { companyId, companyName, companyProfilePhotoBlobId: blobId } = visit;
  return (
    <Link push asChild href={{ pathname: '/company/[slug]', params: { slug: visit.companySlug } }}>
      <Pressable role="link" testID="visit-company" style={styles.company}>
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={56} />
        <View style={styles.companyTexts}>
          <AppText variant="title">{companyName}</AppText>
          <AppText variant="small" tone="link">
            {t('quorvane.visit.see-profile')}
          </AppText>
        </View>
        <VisitStatusBadge visit={visit} />
      </Pressable>
    </Link>
  );
}

function whenOf({ date, startTime }: Visit, now: Date, language: string): string {
  return `${formatVisitDate(date, now, language)} · ${formatVisitTime(startTime)}`;
}

/** Confirms or cancels a visit that is still to come. */
function Answers({ visit }: { visit: Visit }) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const now = useNow();
  const client = useQueryClient();
  const { mutateAsync: confirmVisit, isPending: isConfirming } = useConfirmVisit();
  const { mutateAsync: cancelVisit, isPending: isCancelling } = useCancelVisit();
  const oneAtATime = useOneAtATime();

  const { id, status, confirmationOpensAt } = visit;
  if (!isToCome(visit, now)) return null;
  const mayConfirm = isConfirmationOpen(visit, now);

  const confirm = async () => {
    try {
      await confirmVisit(id);
      const newest = client.getQueryData<Visit[]>(VISITS_KEY)?.find((other) => other.id === id) ?? visit;
      const when = whenOf(newest, now, language);
      // The business may have moved it since the screen was read.
      const isMoved = when !== whenOf(visit, now, language);
      showAlert({
        title: t('quorvane.visit.confirmed-title'),
        message: isMoved ? t('quorvane.visit.confirmed-moved', { when }) : t('quorvane.visit.confirmed-body'),
      });
    } catch (error) {
      showVisitFailure('quorvane.visit.confirm-failed', error);
    }
  };
  const cancel = async () => {
    try {
      await cancelVisit(id);
      showAlert({ title: t('quorvane.visit.cancelled-title'), message: t('quorvane.visit.cancelled-body') });
    } catch (error) {
      showVisitFailure('quorvane.visit.cancel-failed', error);
    }
  };
  return (
    <View style={styles.answers}>
      {status === 'pending' && !mayConfirm && confirmationOpensAt && (
        <View style={styles.confirmLater} testID="visit-confirm-later">
          <Ionicons aria-hidden name="time-outline" size={20} color={colors.infoText} />
          <AppText variant="small" style={styles.confirmLaterText}>
            {t('quorvane.visit.confirm-opens', {
              when: formatVisitInstant(confirmationOpensAt, now, language),
            })}
          </AppText>
        </View>
      )}
      {status === 'pending' && mayConfirm && (
        <Button
          title={t('quorvane.visit.confirm')}
          loading={isConfirming}
          onPress={() => oneAtATime(confirm)}
          testID="visit-confirm"
        />
      )}
      <Button
        variant="dangerOutline"
        title={t(isCancelling ? 'quorvane.visit.cancelling' : 'quorvane.visit.cancel')}
        disabled={isCancelling}
        onPress={() => askToCancelVisit(cancel)}
        testID="visit-cancel"
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  company: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, borderRadius: radii.md },
  companyTexts: { flex: 1, gap: 2 },
  block: { gap: spacing.xs },
  answers: { gap: spacing.sm },
  confirmLater: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.infoSoft,
  },
  confirmLaterText: { flex: 1, color: colors.infoText },
}));
