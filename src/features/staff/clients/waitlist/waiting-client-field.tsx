/*
 * Shows the client who waits, or a search for one while there is none. The choice itself belongs
 * to the parent: picking a row or asking for a change goes through onChange, and the field redraws
 * from the client it gets back. Only the search text lives here. Loading, a failed read and an
 * empty result are shown once the search is long enough.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { displayPhone, matchesClient } from '#/modules/clients';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { SearchField } from '#/ui/business/search-field';
import { useSearchAnnounced } from '#/ui/business/use-search-announced';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

import type { WaitingClient } from './use-add-waitlist-form';

interface WaitingClientFieldProps {
  companyId: string;
  client: WaitingClient | null;
  /** Left out, it stays who it is. */
  onChange?: (client: WaitingClient | null) => void;
}

/**
 * Counted without the spaces around it: "a " is still too short, "an" searches.
 */
const MIN_SEARCHED = 2;
const MAX_SHOWN = 5;

/** Who waits, looked for among the company's clients. */
export function WaitingClientField({ companyId, client, onChange }: WaitingClientFieldProps) {
  const t = useT();
  // Kept while a client is shown, so after a change the earlier search and its matches are back.
  const [search, setSearch] = useState('');
  // False where the client can't be changed, as there is nobody to look for.
  const clients = useCompanyClients(companyId, onChange !== undefined);
  const isSearching = search.trim().length >= MIN_SEARCHED;
  // Cut after filtering, so the first five that match are shown, not the matches among the first
  // five clients.
  const matches = isSearching ? (clients.data ?? []).filter(matchesClient(search)).slice(0, MAX_SHOWN) : [];
  // Null while no result is on view: the search is too short, a client is already chosen, or the
  // clients haven't been read. Otherwise it is the number of rows shown, so twelve hits count as
  // 5.
  useSearchAnnounced(search, isSearching && !client && clients.data ? matches.length : null);
  return (
    <LabelledField label={t('quorvane.staff-waitlist.add.client')}>
      {client ? (
        <View style={styles.client}>
          <AppText style={styles.name}>{client.name}</AppText>
          {onChange && (
            <TextButton
              title={t('quorvane.staff-waitlist.add.change')}
              onPress={() => onChange(null)}
              testID="waitlist-client-change"
            />
          )}
        </View>
      ) : (
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('quorvane.clients.search')}
          testID="waitlist-client-search"
        />
      )}
      {!client && isSearching && (
        <>
          {clients.isPending && <Loading />}
          {clients.isError && <FailedRead onRetry={clients.refetch} />}
          {clients.data && matches.length === 0 && (
            <AppText tone="secondary">{t('quorvane.clients.no-results')}</AppText>
          )}
          {matches.length > 0 && (
            <BusinessCard rows>
              {matches.map(({ clientId, name, phone }) => {
                // The row has the phone as its second line, so a client without a name can be
                // titled as nameless. The name handed on stands alone later, so there the phone
                // comes before that word. Both use ||, which also catches an empty name.
                const shownPhone = phone ? displayPhone(phone) : undefined;
                const nameless = t('quorvane.clients.nameless');
                return (
                  <BusinessRow
                    key={clientId}
                    title={name || nameless}
                    subtitle={shownPhone}
                    right={false}
                    onPress={() => onChange?.({ clientId, name: name || shownPhone || nameless })}
                    testID={`waitlist-client-${clientId}`}
                  />
                );
              })}
            </BusinessCard>
          )}
        </>
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  client: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
});
