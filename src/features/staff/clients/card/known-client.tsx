import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { usePackageRemovals } from '#/features/staff/clients/data/use-client-removals';
import { AssignPackageSheet } from '#/features/staff/clients/packages/assign-package-sheet';
import { PackageCard } from '#/features/staff/clients/packages/package-card';
import { EditClientSheet } from '#/features/staff/clients/sheets/edit-client-sheet';
import { ClientVisitList } from '#/features/staff/clients/visits/client-visit-list';
import { useCompanyClock } from '#/modules/accounts';
import {
  clientStats,
  type ClientVisit,
  clientVisits,
  type CompanyClient,
  packagesOf,
  splitVisits,
} from '#/modules/clients';
import { useMoney } from '#/queries/company-settings/use-money';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoEntries } from '#/ui/business/no-entries';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { FailureText } from '#/ui/kit/failure-text';
import { TextButton } from '#/ui/kit/text-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { BlockControl } from './block-control';
import { ClientDebts } from './client-debts';
import { ClientHead } from './client-head';
import { ClientStats } from './client-stats';
import { ClientWaitlist } from './client-waitlist';
import { ContactActions } from './contact-actions';
import { RecentVisits } from './recent-visits';
import type { ClientFile, ClientFileSource } from './use-client-file';

interface KnownClientProps extends ClientFileSource, ClientFile {
  client: CompanyClient;
  /** Writes what a visit was for; null for those who see nobody's bookings. */
  detailOf: ((visit: ClientVisit) => string) | null;
  pane?: boolean;
}

/** The card of a client who is on the company's list. */
export function KnownClient(props: KnownClientProps) {
  const { companyId, access, waitlistAgenda, client, detailOf, pane } = props;
  const { bookings, charges, packages, waitlist, isOffline, refresh } = props;
  const { clientId, phone } = client;
  const t = useT();
  const { textMuted } = useColors();
  const { contentContainerStyle: column, ...scrollProps } = useScrollColumn();
  const { today } = useCompanyClock();
  const { money } = useMoney(companyId);
  const removals = usePackageRemovals(companyId);
  const [openSheet, setOpenSheet] = useState<'edit' | 'package' | null>(null);
  const closeSheet = () => setOpenSheet(null);

  const name = client.name ?? t('quorvane.clients.nameless');
  const visits = clientVisits(bookings?.data ?? [], today);
  const { upcoming, past } = splitVisits(visits);

  const aboveThePackages = (
    <View style={styles.blocks}>
      <ClientHead client={client} />
      <ContactActions client={client} name={name} canBook={access.book} />
      {bookings && <ClientStats stats={bookings.data && clientStats(visits)} />}
      {charges && (
        <ClientDebts
          companyId={companyId}
          clientId={clientId}
          charges={charges}
          visits={visits}
          detailOf={detailOf}
          today={today}
          money={money}
        />
      )}
      {detailOf && upcoming.length > 0 && (
        <>
          <SectionTitle title={t('quorvane.clients.upcoming')} />
          <ClientVisitList visits={upcoming} detailOf={detailOf} money={money} />
        </>
      )}
      {waitlistAgenda && waitlist && (
        <ClientWaitlist
          agenda={waitlistAgenda}
          waitlist={waitlist}
          client={{ clientId, name }}
          manage={access.manageWaitlist}
        />
      )}
      {packages && (
        <SectionTitle
          title={t('quorvane.clients.packages')}
          action={
            access.assignPackage && (
              <TextButton
                title={t('quorvane.clients.package.assign-link')}
                onPress={() => setOpenSheet('package')}
                testID="client-package-assign"
              />
            )
          }
        />
      )}
    </View>
  );
  const belowThePackages = (
    <View style={styles.blocks}>
      {removals.failure && <FailureText>{removals.failure}</FailureText>}
      {detailOf && bookings && (
        <RecentVisits clientId={clientId} bookings={bookings} past={past} detailOf={detailOf} money={money} />
      )}
      {access.edit && phone && <BlockControl companyId={companyId} client={client} />}
    </View>
  );
  return (
    <ClientsScreen
      title={t('quorvane.clients.card')}
      pane={pane}
      right={
        access.edit && (
          <TextButton
            title={t('quorvane.clients.edit.button')}
            onPress={() => setOpenSheet('edit')}
            testID="client-edit-open"
          />
        )
      }
      header={isOffline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="client-offline" />}
      scroll={false}
      testID="client-card"
    >
      <FlatList
        {...scrollProps}
        contentContainerStyle={[column, styles.blocks]}
        data={packagesOf(packages?.data ?? [], clientId, today)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <PackageCard
            pkg={item}
            today={today}
            canRemove={access.removePackage && !removals.isLeaving(item)}
            onRemove={removals.confirm}
          />
        )}
        ListHeaderComponent={aboveThePackages}
        ListEmptyComponent={
          packages && <NoEntries read={packages} text={t('quorvane.clients.package.none')} />
        }
        ListFooterComponent={belowThePackages}
        windowSize={LIST_WINDOW}
        refreshControl={<PullToRefresh onRefresh={refresh} tintColor={textMuted} />}
      />
      {openSheet === 'edit' && <EditClientSheet companyId={companyId} client={client} onClose={closeSheet} />}
      {openSheet === 'package' && (
        <AssignPackageSheet
          companyId={companyId}
          client={{ clientId, name }}
          today={today}
          money={money}
          onClose={closeSheet}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ blocks: { gap: spacing.md } });
