import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { AgendaAccess } from '#/modules/agenda';
import { useBookingDetail } from '#/queries/agenda/use-booking-detail';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { TopBar } from '#/ui/layout/top-bar';
import { useLeave } from '#/ui/layout/use-leave';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { BookingCards } from './booking-cards';

interface AgendaBookingDetailProps {
  access: AgendaAccess;
  bookingId: string;
  /** Given by what holds it beside the day; otherwise it is a screen of its own. */
  embedded?: { onClose: () => void; onSelect: (bookingId: string) => void };
}

/** One booking, and the other services of its visit. */
export function AgendaBookingDetail({ access, bookingId, embedded }: AgendaBookingDetailProps) {
  const t = useT();
  const router = useRouter();
  const leave = useLeave();
  const styles = useStyles();
  const { contentContainerStyle: column, ...scrollProps } = useScrollColumn();
  const { data: booking, isPending, isGone, refetch } = useBookingDetail(access, bookingId);
  const title = t('quorvane.agenda.booking-title');
  return (
    <View style={styles.page}>
      {embedded ? (
        <View style={styles.bar}>
          <AppText role="heading" variant="title" style={styles.title}>
            {title}
          </AppText>
          <IconButton
            icon="close"
            label={t('quorvane.common.close')}
            onPress={embedded.onClose}
            testID="booking-detail-close"
          />
        </View>
      ) : (
        <TopBar title={title} backTestID="booking-detail-back" />
      )}
      {isPending && <Loading />}
      {isGone && <Notice icon="calendar-outline" text={t('quorvane.agenda.not-found')} />}
      {!booking && !isPending && !isGone && (
        <Notice text={t('quorvane.agenda.load-failed')} onRetry={refetch} />
      )}
      {booking && (
        <ScrollView
          {...scrollProps}
          contentContainerStyle={[column, styles.content, embedded && styles.embedded]}
          testID="booking-detail"
        >
          <BookingCards
            // Another booking begins with its history closed, and with no change under way.
            key={booking.id}
            access={access}
            booking={booking}
            onSelect={embedded?.onSelect ?? ((id) => router.setParams({ id }))}
            onDeleted={embedded?.onClose ?? leave}
          />
        </ScrollView>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { flex: 1, backgroundColor: colors.bg },
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  title: { flex: 1 },
  content: { gap: spacing.md, paddingTop: spacing.sm },
  embedded: { paddingBottom: spacing.xl },
}));
