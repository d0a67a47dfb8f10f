import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { ArtistBalanceRow } from '#/modules/cash';
import { Amount } from '#/ui/business/amount';
import { BusinessRow } from '#/ui/business/business-row';
import { useColors } from '#/ui/theme/use-colors';

import { balanceKey } from './balance-key';

interface ArtistRowProps {
  artist: ArtistBalanceRow;
  money: (amount: number) => string;
  /** A finger lies on it. */
  onPressIn: () => void;
  onPress: () => void;
}

export function ArtistRow({ artist, money, onPressIn, onPress }: ArtistRowProps) {
  const { employeeId, name, balance } = artist;
  const t = useT();
  const { textMuted } = useColors();
  return (
    <BusinessRow
      title={name}
      subtitle={t(balanceKey(balance))}
      right={
        <>
          <Amount value={Math.abs(balance)} money={money} tone={balance < 0 ? 'danger' : 'default'} />
          <Ionicons name="chevron-forward" size={18} color={textMuted} />
        </>
      }
      onPressIn={onPressIn}
      onPress={onPress}
      testID={`artist-${employeeId}`}
    />
  );
}
