import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { BookingButton } from './booking-button';

/** Stands where there is nothing to show because it couldn't be read. */
export function ReadFailure({ onRetry }: { onRetry: () => void }) {
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.failure}>
      <Text style={styles.text}>{t('quorvane.cash.needs-network')}</Text>
      <BookingButton secondary title={t('quorvane.common.retry')} onPress={onRetry} />
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  failure: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.lg },
  text: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: booking.textMuted },
}));
