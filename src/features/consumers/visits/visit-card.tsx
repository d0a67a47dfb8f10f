import { Link } from 'expo-router';
import { memo } from 'react';
import { View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import type { Visit } from '#/modules/bookings';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDate, formatVisitTime } from '#/ui/format/visit-dates';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { VisitStatusBadge } from './visit-status-badge';

/** Drawn again only when its own visit changes: the list is drawn anew for each few that people scroll to. */
export const VisitCard = memo(function VisitCard({ visit }: { visit: Visit }) {
  const styles = useStyles();
  const date = formatVisitDate(visit.date, useNow(), useLanguage());
  const { id, companyId, companyName, companyProfilePhotoBlobId: blobId } = visit;
  return (
    <Link push asChild href={{ pathname: '/cita/[id]', params: { id } }}>
      <Pressable testID={`visit-${id}`} style={styles.card}>
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={46} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <AppText bold numberOfLines={1} style={styles.company}>
              {companyName}
            </AppText>
            <VisitStatusBadge visit={visit} />
          </View>
          <AppText variant="small">{`${date} · ${formatVisitTime(visit.startTime)}`}</AppText>
          {visit.procedures.length > 0 && (
            <AppText variant="small" tone="tertiary" numberOfLines={1}>
              {visit.procedures.map(({ serviceName }) => serviceName).join(' · ')}
            </AppText>
          )}
        </View>
      </Pressable>
    </Link>
  );
});

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: spacing.sm,
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
  },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  company: { flex: 1 },
}));
