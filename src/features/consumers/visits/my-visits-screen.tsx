import { useState } from 'react';
import { ScrollView, SectionList, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { recentHistory } from '#/modules/bookings';
import { useVisits } from '#/queries/visits/use-visits';
import { useMyWaitlist } from '#/queries/visits/use-waitlist';
import { useNow } from '#/ui/format/use-now';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { TopBar } from '#/ui/layout/top-bar';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { repeatShortcuts } from './repeat-shortcut';
import { RepeatShortcuts } from './repeat-shortcuts';
import { VisitCard } from './visit-card';
import { WaitlistSection } from './waitlist-section';

export function MyVisitsScreen() {
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <TopBar title={t('quorvane.visits.title')} />
      <Visits />
    </View>
  );
}

function Visits() {
  const t = useT();
  const styles = useStyles();
  const scrollColumn = useScrollColumn();
  const now = useNow();
  const visits = useVisits();
  const waitlist = useMyWaitlist();
  const { upcoming, past } = visits;
  const refresh = () => Promise.all([visits.refetch(), waitlist.refetch()]);
  // The business may have moved one.
  useReturnToScreen(() => void refresh());

  // The waiting list stands first: coming later, it would push the visits away.
  const [isShown, setShown] = useState(false);
  const isWaitlistDue = waitlist.isPending || (visits.isSyncSettled && !waitlist.isSyncSettled);
  if (!isShown && !visits.isPending && (visits.isError || !isWaitlistDue)) setShown(true);
  if (!isShown) return <Loading />;
  if (upcoming.length + past.length === 0 && !waitlist.data?.length) {
    return (
      <ScrollView {...scrollColumn}>
        {visits.isError || waitlist.isError ? (
          <Notice onRetry={refresh} />
        ) : (
          <Notice
            icon="calendar-outline"
            title={t('quorvane.visits.empty-title')}
            text={t('quorvane.visits.empty-text')}
            testID="visits-empty"
          />
        )}
      </ScrollView>
    );
  }
  const shortcuts = repeatShortcuts(past, now);
  const sections = [
    {
      key: 'upcoming',
      title: t('quorvane.visits.upcoming'),
      data: upcoming,
      ifEmpty: t('quorvane.visits.no-upcoming'),
    },
    {
      key: 'past',
      title: t('quorvane.visits.history'),
      data: recentHistory(past),
      ifEmpty: t('quorvane.visits.no-past'),
    },
  ];
  return (
    <SectionList
      {...scrollColumn}
      sections={visits.isError ? [] : sections}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      windowSize={LIST_WINDOW}
      // As many as there is room for.
      initialNumToRender={shortcuts.length > 0 ? 6 : 10}
      ListHeaderComponent={
        <View style={styles.header}>
          <WaitlistSection waitlist={waitlist} />
          <RepeatShortcuts shortcuts={shortcuts} />
        </View>
      }
      renderSectionHeader={({ section }) => (
        <AppText role="heading" aria-level={2} variant="title" style={styles.sectionTitle}>
          {section.title}
        </AppText>
      )}
      renderItem={({ item }) => <VisitCard visit={item} />}
      renderSectionFooter={({ section }) =>
        section.data.length === 0 ? <AppText tone="secondary">{section.ifEmpty}</AppText> : null
      }
      ListFooterComponent={visits.isError ? <Notice onRetry={refresh} /> : null}
      refreshControl={<PullToRefresh onRefresh={refresh} />}
      testID="visits-list"
    />
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  header: { gap: spacing.xl, marginTop: spacing.sm },
  sectionTitle: { marginTop: spacing.xl, marginBottom: spacing.sm },
}));
