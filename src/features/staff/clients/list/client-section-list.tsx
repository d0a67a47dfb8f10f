import { useDeferredValue } from 'react';
import { SectionList, View } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { useCompanyClock } from '#/modules/accounts';
import {
  type ClientsAccess,
  clientSections,
  clientsWithActivePackage,
  clientsWithDebt,
  type CompanyClient,
} from '#/modules/clients';
import { useClientPackages } from '#/queries/clients/use-client-packages';
import { usePendingCharges } from '#/queries/clients/use-pending-charges';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { useSearchAnnounced } from '#/ui/business/use-search-announced';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { ClientRow } from './client-row';

interface ClientSectionListProps {
  companyId: string;
  access: ClientsAccess;
  clients: LocalFirstResult<CompanyClient[]>;
  search: string;
  /** Whose card stands beside the list; left out where none does. */
  selectedId?: string | null;
  onOpen: (client: CompanyClient) => void;
}

/** The company's clients by their first letters, as far as they match what is searched. */
export function ClientSectionList(props: ClientSectionListProps) {
  const { companyId, access, clients, search, selectedId, onOpen } = props;
  const t = useT();
  const styles = useStyles();
  const { today } = useCompanyClock();
  const packages = useClientPackages(companyId, access.packages);
  const charges = usePendingCharges(companyId, access.debts);
  const reads = [clients, ...(access.packages ? [packages] : []), ...(access.debts ? [charges] : [])];
  const { contentContainerStyle, ...scroll } = useBodyScroll({
    onRefresh: () => Promise.all(reads.map(({ refetch }) => refetch())),
  });
  // What was read before a right was taken away may still be there.
  const packageHolders = clientsWithActivePackage((access.packages && packages.data) || [], today);
  const debtors = clientsWithDebt((access.debts && charges.data) || []);
  // The letters show as they are typed, on slow phones too.
  const query = useDeferredValue(search);
  const all = clients.data ?? [];
  const sections = clientSections(all, query).map((section) => ({ ...section, data: section.clients }));
  const found = sections.reduce((sum, { data }) => sum + data.length, 0);
  useSearchAnnounced(query, clients.data && found);

  if (clients.isPending) return <Loading />;
  if (clients.isError) {
    return <Notice text={t('quorvane.clients.needs-network')} onRetry={clients.refetch} />;
  }
  return (
    <>
      {reads.some(({ isSyncFailed }) => isSyncFailed) && (
        <OfflineStrip text={t('quorvane.agenda.offline')} testID="clients-offline" />
      )}
      <SectionList
        {...scroll}
        contentContainerStyle={[contentContainerStyle, styles.list]}
        sections={sections}
        keyExtractor={({ id }) => id}
        stickySectionHeadersEnabled
        windowSize={LIST_WINDOW}
        ListHeaderComponent={
          <AppText variant="small" tone="secondary" style={styles.count}>
            {t('quorvane.clients.count', { n: all.length })}
          </AppText>
        }
        renderSectionHeader={({ section: { letter } }) => (
          <View style={styles.letter}>
            <AppText role="heading" aria-level={2} variant="small" bold tone="secondary">
              {letter ?? t('quorvane.clients.nameless')}
            </AppText>
          </View>
        )}
        renderItem={({ item }) => (
          <ClientRow
            client={item}
            hasPackage={packageHolders.has(item.clientId)}
            owes={debtors.has(item.clientId)}
            selected={selectedId === undefined ? undefined : item.clientId === selectedId}
            onPress={onOpen}
          />
        )}
        ListEmptyComponent={
          <Notice
            icon={search ? 'search' : 'people-outline'}
            text={t(search ? 'quorvane.clients.no-results' : 'quorvane.clients.empty')}
          />
        }
        testID="clients-list"
      />
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  // The rows go from edge to edge.
  list: { flexGrow: 1, paddingHorizontal: 0, paddingTop: 0 },
  count: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  // Rows pass beneath it.
  letter: { paddingHorizontal: spacing.lg, paddingVertical: 6, backgroundColor: colors.surfaceMuted },
}));
