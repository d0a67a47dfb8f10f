import { View } from 'react-native';

import { AppText, type AppTextTone } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface RowProps {
  label: string;
  amount: string;
  /** The amount's. */
  tone?: AppTextTone;
  /** Sums up what stands above it. */
  total?: boolean;
}

/** What an amount is, and the amount at the end of the line. */
export function Row({ label, amount, tone, total = false }: RowProps) {
  const styles = useStyles();
  return (
    <View style={[styles.row, total && styles.total]}>
      <AppText bold={total} tone={total ? 'default' : 'secondary'} style={styles.label}>
        {label}
      </AppText>
      <AppText bold tone={tone} style={styles.amount}>
        {amount}
      </AppText>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  total: { paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: colors.borderStrong },
  label: { flex: 1 },
  amount: { fontVariant: ['tabular-nums'] },
}));
