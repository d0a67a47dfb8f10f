import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useArtistAhead, useBusinessLines } from '#/features/staff/cash/data/use-ledger-reads';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import type { AgendaAccess, KnownArtist } from '#/modules/agenda';
import { type ArtistBalanceRow, artistBalances, paidToArtists, periodRange } from '#/modules/cash';
import type { PartyBalance } from '#/modules/finance';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { useMoney } from '#/queries/company-settings/use-money';
import { useBusinessFinance } from '#/queries/finance/use-business-finance';
import { BusinessCard } from '#/ui/business/business-card';
import { NoEntries } from '#/ui/business/no-entries';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { Row } from '#/ui/business/row';
import { SearchField } from '#/ui/business/search-field';

import { ArtistRow } from './artist-row';

interface ArtistsProps {
  agenda: AgendaAccess;
  today: string;
}

/** What the business and its artists owe each other. */
export function Artists({ agenda, today }: ArtistsProps) {
  const { companyId } = agenda.owner;
  const t = useT();
  const router = useRouter();
  const { money } = useMoney(companyId);
  const [search, setSearch] = useState('');
  const month = periodRange('month', today);
  const lists = useAgendaCalendarLists(agenda);
  // Also names those whom the list has in a form that this version of the app can't read: they count in the totals.
  const { knownArtists } = useAgendaNames(agenda);
  const finance = useBusinessFinance(companyId, today, true);
  const lines = useBusinessLines(companyId, 'month', month.from, month.to);
  const readArtistAhead = useArtistAhead(companyId, today.slice(0, 7));

  const balances = finance.data?.balances;
  const artists = agenda.context.artists ? knownArtists : withFormer(knownArtists, balances ?? []);
  const rows = lists.data && balances ? artistBalances(artists, balances) : null;
  const query = search.trim().toLocaleLowerCase();
  const found = rows?.filter(({ name }) => name.toLocaleLowerCase().includes(query)) ?? [];
  const owing = sumOf(rows, -1);
  return (
    <CashScreen
      title={t('quorvane.cash.artists.title')}
      header={rows && finance.isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} />}
      onRefresh={() => Promise.all([finance.refetch(), lines.refetch()])}
      testID="artists-screen"
    >
      {rows && (
        <BusinessCard testID="artists-totals">
          <Row label={t('quorvane.cash.artists.total-owed')} amount={money(sumOf(rows, 1))} />
          {owing > 0 && <Row label={t('quorvane.cash.artists.total-owing')} amount={money(owing)} />}
          {lines.data && (
            <Row label={t('quorvane.cash.artists.paid-month')} amount={money(paidToArtists(lines.data))} />
          )}
        </BusinessCard>
      )}
      {rows && (
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('quorvane.cash.artists.search')}
          testID="artists-search"
        />
      )}
      {found.length > 0 ? (
        <BusinessCard rows>
          {found.map((artist) => (
            <ArtistRow
              key={artist.employeeId}
              artist={artist}
              money={money}
              onPressIn={() => readArtistAhead(artist.employeeId)}
              onPress={() => router.push({ pathname: '/artista', params: { id: artist.employeeId } })}
            />
          ))}
        </BusinessCard>
      ) : (
        <NoEntries
          read={{
            isPending: !rows && (lists.isPending || !finance.isSyncSettled),
            isError: !rows,
            refetch: () => Promise.all([lists.refetch(), finance.refetch()]),
          }}
          text={t('quorvane.cash.artists.empty')}
        />
      )}
    </CashScreen>
  );
}

/** Whoever may not read the artists knows those who have left by the ledger alone. */
function withFormer(artists: readonly KnownArtist[], balances: readonly PartyBalance[]): KnownArtist[] {
  const former = balances.flatMap(({ partyId, partyName: name }) =>
    partyId === null || artists.some(({ id }) => id === partyId)
      ? []
      : { id: partyId, name, isActive: false },
  );
  return [...artists, ...former];
}

/** What one side owes the other. */
function sumOf(rows: readonly ArtistBalanceRow[] | null, side: 1 | -1): number {
  return (rows ?? []).reduce((sum, { balance }) => sum + Math.max(0, balance * side), 0);
}
