import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { BOOKING_KEY } from '#/queries/booking/booking-key';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

/** Stands in place of days or times that couldn't be read. */
export function ReadFailure() {
  const t = useT();
  const client = useQueryClient();
  const shared = useBookingStyles();
  const styles = useStyles();
  // What one of them lacked the network for, the others did too.
  const retry = () =>
    client.refetchQueries({
      queryKey: BOOKING_KEY,
      type: 'active',
      predicate: ({ state }) => state.status === 'error',
    });
  return (
    <View style={[shared.inset, styles.row]}>
      <Text style={styles.text}>{t('quorvane.cash.needs-network')}</Text>
      <Pressable onPress={retry} style={styles.retry}>
        <Text style={shared.link}>{t('quorvane.common.retry')}</Text>
      </Pressable>
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: booking.textMuted },
  retry: { minHeight: 44, justifyContent: 'center' },
}));
