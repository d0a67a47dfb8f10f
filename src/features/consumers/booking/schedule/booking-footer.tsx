import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface BookingFooterProps {
  meta: string;
  /** A drawn price. */
  total: ReactNode;
  canContinue: boolean;
  onContinue: () => void;
  /** Says who gets the customer's data. */
  legal?: boolean;
  /** Stands above the total. */
  children?: ReactNode;
}

export function BookingFooter({ meta, total, canContinue, onContinue, legal, children }: BookingFooterProps) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const shared = useBookingStyles();
  const styles = useStyles();
  return (
    <View
      style={[
        shared.column,
        shared.inset,
        shared.footer,
        shared.stack,
        { paddingBottom: insets.bottom + 10 },
      ]}
    >
      {children}
      <View style={styles.row}>
        <View style={styles.sum}>
          <Text style={shared.muted}>{meta}</Text>
          {total}
        </View>
        <BookingButton
          title={t('quorvane.common.continue')}
          disabled={!canContinue}
          onPress={onContinue}
          testID="booking-continue"
          style={styles.continue}
        />
      </View>
      {legal && <Text style={styles.legal}>{t('quorvane.booking.legal')}</Text>}
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  sum: { flex: 1, flexBasis: 90, gap: 2 },
  continue: { minWidth: 140 },
  legal: { fontSize: 11, lineHeight: 15, textAlign: 'center', color: booking.textMuted },
}));
