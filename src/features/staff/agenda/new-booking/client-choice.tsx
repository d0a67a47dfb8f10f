import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { clientAccess } from '#/modules/agenda';
import { displayPhone, searchedClient } from '#/modules/clients';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { BusinessRow } from '#/ui/business/business-row';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { PhoneInput } from '#/ui/kit/phone-input';
import { TextButton } from '#/ui/kit/text-button';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

import { useClientSearch } from './use-client-search';
import { useCreateClient } from './use-create-client';
import type { NewBookingForm } from './use-new-booking';

interface ClientChoiceProps {
  companyId: string;
  form: NewBookingForm;
}

/** Who comes: somebody whom the company knows, or somebody new. */
export function ClientChoice({ companyId, form }: ClientChoiceProps) {
  const t = useT();
  const may = clientAccess(useActingCompanySession(), companyId);
  const { client, setClient } = form;
  // What was searched outlives the choice of a client, who may be the wrong one.
  const search = useClientSearch(companyId, may.search && !client);
  const [typed, setTyped] = useState<{ name?: string; phone?: string }>({});
  const newClient = { ...searchedClient(search.query), ...typed };
  const [isNew, setNew] = useState(false);
  const creation = useCreateClient(companyId);
  const oneAtATime = useOneAtATime();

  const create = async () => {
    try {
      setClient(await creation.mutateAsync(newClient));
      setNew(false);
      setTyped({});
    } catch (error) {
      showAgendaFailure(error);
    }
  };

  const mayChange = form.canChangeClient && !form.isEditing;
  return (
    <>
      <SectionTitle title={t('quorvane.agenda.new.client')} />
      <BusinessCard>
        {client && (
          <View style={styles.client}>
            <View style={styles.texts}>
              <AppText bold>{client.name}</AppText>
              {client.phone ? <AppText tone="secondary">{displayPhone(client.phone)}</AppText> : null}
            </View>
            {mayChange && (
              <TextButton
                title={t('quorvane.common.change')}
                onPress={() => setClient(null)}
                testID="new-booking-change-client"
              />
            )}
          </View>
        )}
        {!client && isNew && (
          <>
            <BusinessField
              autoFocus
              value={newClient.name}
              onChangeText={(name) => setTyped((current) => ({ ...current, name }))}
              placeholder={t('quorvane.agenda.new.client-name')}
              testID="new-client-name"
            />
            <PhoneInput
              value={newClient.phone}
              onChange={(phone) => setTyped((current) => ({ ...current, phone }))}
              testID="new-client-phone"
            />
            <BusinessButton
              title={t('quorvane.agenda.new.create-client')}
              disabled={!newClient.name.trim()}
              loading={creation.isPending}
              onPress={() => oneAtATime(create)}
              testID="new-client-save"
            />
            {may.search && (
              <View style={styles.otherWay}>
                <TextButton title={t('quorvane.agenda.new.search-instead')} onPress={() => setNew(false)} />
              </View>
            )}
          </>
        )}
        {!client && !isNew && (
          <>
            {may.search && <SearchedClients search={search} onChoose={setClient} />}
            {may.create && (
              <View style={styles.otherWay}>
                <TextButton
                  title={t('quorvane.agenda.new.new-client')}
                  onPress={() => setNew(true)}
                  testID="new-client-create"
                />
              </View>
            )}
          </>
        )}
      </BusinessCard>
    </>
  );
}

interface SearchedClientsProps {
  search: ReturnType<typeof useClientSearch>;
  onChoose: NewBookingForm['setClient'];
}

function SearchedClients({ search, onChoose }: SearchedClientsProps) {
  const t = useT();
  const { query, setQuery, results, isSearching, isError, refetch } = search;
  return (
    <>
      <BusinessField
        value={query}
        onChangeText={setQuery}
        placeholder={t('quorvane.agenda.new.search-client')}
        autoCorrect={false}
        testID="new-client-search"
      />
      {isSearching && <Loading />}
      {isError && !isSearching && <FailedRead onRetry={refetch} />}
      {results.map((client) => (
        <BusinessRow
          key={client.id}
          title={client.name}
          subtitle={client.phone ? displayPhone(client.phone) : undefined}
          onPress={() => onChoose(client)}
          style={styles.result}
          testID={`new-client-result-${client.id}`}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  client: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  otherWay: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  // To the edges of the card.
  result: { marginHorizontal: -14 },
});
