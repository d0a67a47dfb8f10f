import type { ReactNode } from 'react';
import { FlatList, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Stat, StatGrid } from '#/ui/business/stat';
import type { DayCollectionItem, DayCollections } from '#/modules/cash';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { toTime } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { type CollectionNames, CollectionRow } from './collection-row';

interface DayCollectionsPanelProps extends CollectionNames {
  collections: DayCollections;
  nowMinutes: number;
  money: (amount: number) => string;
  isPending?: boolean;
  /** What is shown may be old. */
  offline?: boolean;
  /** Reads again what the visits were charged, which nobody could read yet. */
  onRetry?: () => unknown;
  onOpen: (item: DayCollectionItem) => void;
}

/** What today's visits have brought and still owe. Its frame needs `holdsLists`, as that of a `MovementList`. */
export function DayCollectionsPanel(props: DayCollectionsPanelProps) {
  const { collections, nowMinutes, isPending = false, offline = false, onRetry } = props;
  // Only what the rows need, so that they aren't drawn again for anything else.
  const { serviceName, artistName, onOpen, money: writeAmount } = props;
  const { overdue, upcoming, unread, overdueTotal, upcomingTotal, collected, expected } = collections;
  const t = useT();
  const styles = useStyles();
  const isEmpty = overdue.length + upcoming.length + unread.length === 0;
  const money = (amount: number) => (unread.length > 0 ? '—' : writeAmount(amount));
  const rows = (items: DayCollectionItem[]) => (
    <FlatList
      data={items}
      keyExtractor={({ bookingGroupId }) => bookingGroupId}
      renderItem={({ item }) => (
        <CollectionRow
          item={item}
          nowMinutes={nowMinutes}
          serviceName={serviceName}
          artistName={artistName}
          onOpen={onOpen}
          money={writeAmount}
          isNext={item === overdue[0]}
        />
      )}
      windowSize={LIST_WINDOW}
    />
  );
  return (
    <BusinessCard title={t('quorvane.cash.day.title')} testID="day-collections">
      <StatGrid>
        <Stat
          third
          label={t('quorvane.cash.day.overdue')}
          value={money(overdueTotal)}
          tone={overdueTotal > 0 ? 'danger' : undefined}
          testID="day-collections-overdue"
        />
        <Stat
          third
          label={t('quorvane.cash.day.upcoming')}
          value={money(upcomingTotal)}
          testID="day-collections-upcoming"
        />
        <Stat
          third
          label={t('quorvane.cash.day.collected')}
          value={money(collected)}
          tone={collected > 0 ? 'success' : undefined}
          testID="day-collections-collected"
        />
      </StatGrid>
      {expected > 0 && (
        <>
          <View aria-hidden style={styles.bar}>
            <View style={[styles.collected, { flexGrow: collected / expected }]} />
            <View style={[styles.overdue, { flexGrow: overdueTotal / expected }]} />
          </View>
          <AppText variant="small" tone="secondary">
            {t('quorvane.cash.day.expected', { amount: money(expected) })}
          </AppText>
        </>
      )}
      {offline && (
        <AppText variant="small" role="status" style={styles.offline}>
          {t('quorvane.agenda.offline')}
        </AppText>
      )}
      {onRetry && unread.length > 0 && <FailedRead onRetry={onRetry} />}
      {unread.length > 0 && rows(unread)}
      {isEmpty && isPending && <Loading />}
      {/* Without a network, nothing may just mean that nothing is known. */}
      {isEmpty && !isPending && (expected > 0 || !offline) && (
        <AppText tone="secondary">
          {t(expected > 0 ? 'quorvane.cash.day.all-collected' : 'quorvane.cash.day.none')}
        </AppText>
      )}
      {overdue.length > 0 && (
        <View>
          <GroupTitle title={t('quorvane.cash.day.past-title', { n: overdue.length })}>
            <AppText variant="small" bold tone="danger">
              {t('quorvane.cash.day.past-hint')}
            </AppText>
          </GroupTitle>
          {rows(overdue)}
        </View>
      )}
      {overdue.length + upcoming.length > 0 && (
        <View style={styles.now}>
          <View style={styles.line} />
          <AppText variant="small" bold tone="success">
            {t('quorvane.cash.day.now', { time: toTime(nowMinutes) })}
          </AppText>
          <View style={styles.line} />
        </View>
      )}
      {upcoming.length > 0 && (
        <View>
          <GroupTitle title={t('quorvane.cash.day.next-title', { n: upcoming.length })}>
            <AppText variant="small" bold style={styles.amount}>
              {money(upcomingTotal)}
            </AppText>
          </GroupTitle>
          {rows(upcoming)}
        </View>
      )}
    </BusinessCard>
  );
}

function GroupTitle({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.group}>
      <AppText role="heading" aria-level={3} bold>
        {title}
      </AppText>
      {children}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  // What is still to come is its background.
  bar: {
    flexDirection: 'row',
    height: 8,
    overflow: 'hidden',
    borderRadius: radii.pill,
    backgroundColor: colors.borderStrong,
  },
  collected: { backgroundColor: colors.success },
  overdue: { backgroundColor: colors.danger },
  offline: { color: colors.warningText },
  group: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingTop: spacing.sm,
  },
  amount: { fontVariant: ['tabular-nums'] },
  now: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingTop: spacing.xs },
  line: { flex: 1, height: 1, backgroundColor: colors.success },
}));
