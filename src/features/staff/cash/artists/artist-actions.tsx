import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { EMPLOYEE_MOVEMENT_KINDS } from '#/modules/cash';
import { BusinessButton } from '#/ui/business/business-button';

interface ArtistActionsProps {
  employeeId: string;
  /** Null when it isn't known. */
  balance: number | null;
}

/** Leads to what moves money between the business and an artist. */
export function ArtistActions({ employeeId, balance }: ArtistActionsProps) {
  const t = useT();
  const router = useRouter();
  const hasLoan = balance !== null && balance < 0;
  return (
    <View style={styles.actions}>
      {EMPLOYEE_MOVEMENT_KINDS.filter((kind) => kind !== 'offsetCommission' || hasLoan).map((kind) => (
        <BusinessButton
          key={kind}
          variant={kind === 'repayment' ? 'primary' : 'secondary'}
          title={t(`quorvane.cash.employee.${kind}`)}
          onPress={() => router.push({ pathname: '/movimiento-artista', params: { id: employeeId, kind } })}
          testID={`artist-${kind}`}
          style={styles.action}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  action: { flexGrow: 1, minWidth: '47%' },
});
