import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { ArtistAccount } from '#/modules/cash';
import { BusinessCard } from '#/ui/business/business-card';
import { Stat, StatGrid } from '#/ui/business/stat';
import { AppText } from '#/ui/kit/app-text';

import { balanceKey } from './balance-key';

interface ArtistFiguresProps {
  /** Null when nothing is known. */
  account: ArtistAccount | null;
  money: (amount: number) => string;
}

/** What is owed between the business and an artist, and what the artist earns. */
export function ArtistFigures({ account, money }: ArtistFiguresProps) {
  const t = useT();
  const balance = account?.balance ?? null;
  const earnings = account?.earnings;
  return (
    <BusinessCard testID="artist-figures">
      <AppText tone="secondary">{t('quorvane.cash.artist.balance')}</AppText>
      <AppText
        variant="display"
        tone={balance !== null && balance < 0 ? 'danger' : 'default'}
        style={styles.balance}
      >
        {balance === null ? '—' : money(Math.abs(balance))}
      </AppText>
      {balance !== null && <AppText tone="secondary">{t(balanceKey(balance))}</AppText>}
      {earnings && (
        <StatGrid>
          <Stat third label={t('quorvane.cash.period.today')} value={money(earnings.today)} />
          <Stat third label={t('quorvane.cash.period.week')} value={money(earnings.thisWeek)} />
          <Stat third label={t('quorvane.cash.period.month')} value={money(earnings.thisMonth)} />
        </StatGrid>
      )}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({ balance: { fontVariant: ['tabular-nums'] } });
