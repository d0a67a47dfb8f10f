import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useClientBookings } from '#/features/staff/clients/data/use-client-bookings';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import {
  clientVisits,
  filterHistory,
  HISTORY_FILTERS,
  type HistoryFilter,
  splitVisits,
  visitsByMonth,
} from '#/modules/clients';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { useMoney } from '#/queries/company-settings/use-money';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { monthLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { ClientVisitList } from './client-visit-list';
import { useVisitDetail } from './use-visit-detail';

interface ClientHistoryProps {
  companyId: string;
  agenda: AgendaAccess;
  clientId: string;
}

/** A client's past visits, month by month. */
export function ClientHistory({ companyId, agenda, clientId }: ClientHistoryProps) {
  const t = useT();
  const language = useLanguage();
  const { textMuted } = useColors();
  const { contentContainerStyle: column, ...scrollProps } = useScrollColumn();
  const { today } = useCompanyClock();
  const { money } = useMoney(companyId);
  const detailOf = useVisitDetail(agenda);
  const client = useCompanyClients(companyId).data?.find((one) => one.clientId === clientId);
  const {
    data: bookings,
    isPending,
    isError,
    isSyncFailed,
    refetch,
  } = useClientBookings(agenda.owner, clientId);
  const [filter, setFilter] = useState<HistoryFilter>('all');

  // The visits tell it too, while the list of clients can't be read.
  const name = client ? client.name : bookings?.[0]?.clientName;
  const { past } = splitVisits(clientVisits(bookings ?? [], today));
  const months = visitsByMonth(filterHistory(past, filter));
  return (
    <ClientsScreen title={t('quorvane.clients.history')} scroll={false} testID="client-history">
      {isPending && <Loading />}
      {isError && <Notice text={t('quorvane.clients.needs-network')} onRetry={refetch} />}
      {!isPending && !isError && (
        <>
          {isSyncFailed && <OfflineStrip text={t('quorvane.agenda.offline')} />}
          <View style={styles.header}>
            <AppText tone="secondary" style={styles.summary}>
              {t('quorvane.clients.history-of', {
                name: name ?? t('quorvane.clients.nameless'),
                n: past.length,
              })}
            </AppText>
            <SegmentedControl
              options={HISTORY_FILTERS.map((value) => ({
                value,
                label: t(`quorvane.clients.history-filter.${value}`),
              }))}
              value={filter}
              onChange={setFilter}
              testID="client-history-filter"
            />
          </View>
          <FlatList
            {...scrollProps}
            contentContainerStyle={[column, styles.months]}
            data={months}
            keyExtractor={({ month }) => month}
            renderItem={({ item: { month, visits } }) => (
              <View style={styles.month}>
                <SectionTitle title={monthLabel(month, language)} />
                <ClientVisitList visits={visits} detailOf={detailOf} money={money} />
              </View>
            )}
            ListEmptyComponent={<Notice icon="calendar-outline" text={t('quorvane.clients.history-empty')} />}
            windowSize={LIST_WINDOW}
            initialNumToRender={3}
            // More months at a time would hold up a frame.
            maxToRenderPerBatch={2}
            refreshControl={<PullToRefresh onRefresh={refetch} tintColor={textMuted} />}
          />
        </>
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  summary: { textAlign: 'center' },
  months: { gap: spacing.sm },
  month: { gap: spacing.md },
});
