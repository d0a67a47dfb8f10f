/*
 * Lists who is waiting, in order, or what became of earlier waits, by month. Both tabs are cut
 * from the same entries, which the caller reads and passes in. Each row's rights are worked out
 * here and reach the card as callbacks that are there or not. Removing goes through the shared
 * removals, whose failure shows above the list; offering opens a sheet over it.
 */
import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useLanguage, useT } from '#/core/texts/use-t';
import { useBookableEmployees } from '#/features/staff/clients/data/use-bookable-employees';
import { useWaitlistRemovals } from '#/features/staff/clients/data/use-client-removals';
import { useActingCompanySession, useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import {
  activeQueue,
  canOfferTo,
  canRemoveEntry,
  serviceArtists,
  type StaffWaitlistEntry,
  WAITLIST_HISTORY_DAYS,
  waitlistHistory,
} from '#/modules/clients';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { shiftDate } from '#/ui/format/calendar';
import { monthLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { useWindowClass } from '#/ui/layout/window-class';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { OfferWaitlistSheet } from './offer-waitlist-sheet';
import { WaitlistEntryCard } from './waitlist-entry-card';

interface WaitlistViewProps {
  agenda: AgendaAccess;
  /**
   * Its refetch serves both the pull and the retry after a failed read. A failed sync alone keeps
   * the rows and adds a strip above them.
   */
  waitlist: LocalFirstResult<StaffWaitlistEntry[]>;
  /** Whether people may be taken off, and offered times. */
  manage: boolean;
  /** Whose card stands beside the list; left out where there is no room for it. */
  selectedClientId?: string | null;
  onOpenClient: (clientId: string) => void;
}

interface Section {
  /** YYYY-MM */
  month?: string;
  /**
   * The position is set only in the queue of those who wait. Rows take its absence to mean that
   * the wait is over.
   */
  data: { entry: StaffWaitlistEntry; position?: number }[];
}

/** Who waits for a time at the company, or what became of those who did. */
export function WaitlistView(props: WaitlistViewProps) {
  // An undefined selectedClientId means that no card stands beside the list, and rows then get no
  // selected at all. Null means that nobody is selected, and each row gets false.
  const { agenda, waitlist, manage, selectedClientId, onOpenClient } = props;
  const t = useT();
  const language = useLanguage();
  const { textMuted } = useColors();
  // The column's width is needed twice: the tabs sit outside the list and take the same maximum,
  // so that both line up.
  const { contentContainerStyle, ...scrollProps } = useScrollColumn({
    underTabBar: useWindowClass() === 'compact',
  });
  // Also the key of the list, so switching tabs mounts a new one and doesn't carry over how far
  // the other was scrolled.
  const [tab, setTab] = useState<'waiting' | 'history'>('waiting');
  // The entry as it was when tapped; a refresh of the list doesn't replace it. The sheet is keyed
  // by its id, so another entry starts with a fresh form.
  const [offeredTo, setOfferedTo] = useState<StaffWaitlistEntry | null>(null);

  const { companyId } = agenda.owner;
  const bookable = useBookableEmployees(companyId);
  // The catalog only serves to find artists for an offer, so without manage no company is passed.
  const catalog = useServiceCatalog(manage ? companyId : null);
  // Used both to decide whether a row may offer and to fill the sheet, so the two agree on who can
  // do the service.
  const artistsFor = ({ serviceId }: StaffWaitlistEntry) => serviceArtists(catalog.data, serviceId, bookable);
  const removals = useWaitlistRemovals(agenda.owner);
  const { today } = useCompanyClock();
  const timeZone = useActingCompanySession()?.timeZone ?? null;

  const entries = waitlist.data ?? [];
  // The queue is one section without a month and so gets no title. The history starts
  // WAITLIST_HISTORY_DAYS before today and has a section for each month; the time zone goes along
  // because an instant can fall in different months in different places.
  const sections: Section[] =
    tab === 'waiting'
      ? [{ data: activeQueue(entries) }]
      : waitlistHistory(entries, shiftDate(today, -WAITLIST_HISTORY_DAYS), timeZone).map((ended) => ({
          month: ended.month,
          data: ended.entries.map((entry) => ({ entry })),
        }));
  // The queue's section exists even with nobody in it, so the rows have to be looked at, not the
  // number of sections. With no sections at all, every is true and the history counts as empty.
  const isEmpty = sections.every(({ data }) => data.length === 0);
  // Keeps "nobody waits" from being shown while the list is loading or couldn't be read; the
  // header shows those two instead.
  const isKnown = !waitlist.isPending && !waitlist.isError;

  return (
    <View style={styles.fill}>
      <View style={[styles.tabs, { maxWidth: contentContainerStyle.maxWidth }]}>
        <ChoiceChips
          label={t('quorvane.staff-waitlist.section')}
          options={[
            { value: 'waiting', label: t('quorvane.staff-waitlist.waiting') },
            { value: 'history', label: t('quorvane.staff-waitlist.history') },
          ]}
          value={tab}
          onChange={setTab}
          testID="waitlist-tab"
        />
        {removals.failure && <FailureText testID="waitlist-failure">{removals.failure}</FailureText>}
      </View>
      {isKnown && waitlist.isSyncFailed && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      <SectionList
        {...scrollProps}
        key={tab}
        sections={isKnown ? sections : []}
        keyExtractor={({ entry }) => entry.id}
        windowSize={LIST_WINDOW}
        stickySectionHeadersEnabled={false}
        refreshControl={<PullToRefresh onRefresh={waitlist.refetch} tintColor={textMuted} />}
        contentContainerStyle={contentContainerStyle}
        ListHeaderComponent={
          <>
            {waitlist.isPending && <Loading />}
            {waitlist.isError && (
              <Notice text={t('quorvane.clients.needs-network')} onRetry={waitlist.refetch} />
            )}
            {isKnown && tab === 'waiting' && (
              <AppText variant="small" tone="secondary" style={waitlist.isSyncFailed && styles.belowStrip}>
                {t('quorvane.staff-waitlist.hint')}
              </AppText>
            )}
            {isKnown && isEmpty && (
              <Notice
                icon="hourglass-outline"
                text={t(
                  tab === 'waiting'
                    ? 'quorvane.staff-waitlist.empty'
                    : 'quorvane.staff-waitlist.history-empty',
                )}
              />
            )}
          </>
        }
        renderSectionHeader={({ section: { month } }) =>
          month ? <SectionTitle title={monthLabel(month, language)} /> : null
        }
        renderItem={({ item: { entry, position } }) => {
          const isActive = position !== undefined;
          // Ended waits can't be taken off, whatever the rights. Undefined callbacks below make
          // the card leave out the button.
          const mayRemove = isActive && manage && canRemoveEntry(entry, bookable);
          // The catalog is asked last, once the row is active and may be managed. Until it has
          // loaded, the answer rests on artists found without it.
          const mayOffer = isActive && manage && canOfferTo(entry, artistsFor(entry));
          return (
            <View style={styles.entry}>
              <WaitlistEntryCard
                entry={entry}
                position={position}
                selected={selectedClientId === undefined ? undefined : entry.clientId === selectedClientId}
                onOpenClient={({ clientId }) => onOpenClient(clientId)}
                isLeaving={removals.isLeaving(entry)}
                onRemove={mayRemove ? removals.confirm : undefined}
                onOffer={mayOffer ? setOfferedTo : undefined}
              />
            </View>
          );
        }}
        testID="waitlist"
      />
      {offeredTo && (
        <OfferWaitlistSheet
          key={offeredTo.id}
          agenda={agenda}
          entry={offeredTo}
          artists={artistsFor(offeredTo)}
          onClose={() => setOfferedTo(null)}
        />
      )}
    </View>
  );
}

/**
 * The margin of belowStrip is applied only while the offline strip is shown above the list.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { width: '100%', alignSelf: 'center', gap: spacing.sm, padding: spacing.lg, paddingTop: spacing.sm },
  belowStrip: { marginTop: spacing.sm },
  entry: { marginTop: spacing.md },
});
