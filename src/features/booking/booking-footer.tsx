import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { bookingRadius } from './booking-colors';
import { BookingButton } from './booking-button';
import { useBookingStyles } from './use-booking-styles';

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
    <View style={[shared.column, shared.inset, styles.panel, { paddingBottom: insets.bottom + 10 }]}>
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

interface FooterServiceCardProps {
  name: string;
  /** Drawn, as the badges are. */
  price: ReactNode;
  badges: ReactNode;
}

export function FooterServiceCard({ name, price, badges }: FooterServiceCardProps) {
  const shared = useBookingStyles();
  const styles = useStyles();
  return (
    <View style={[shared.card, styles.service]}>
      <View style={styles.sum}>
        <Text numberOfLines={1} style={shared.name}>
          {name}
        </Text>
        {badges}
      </View>
      {price}
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  panel: {
    gap: spacing.md,
    paddingTop: spacing.lg,
    borderTopLeftRadius: bookingRadius.lg,
    borderTopRightRadius: bookingRadius.lg,
    backgroundColor: booking.surface,
    boxShadow: `0 -4px 16px ${booking.shadow}1F`,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  sum: { flex: 1, gap: 2 },
  continue: { minWidth: 140 },
  legal: { fontSize: 11, lineHeight: 15, textAlign: 'center', color: booking.textMuted },
  service: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
}));
