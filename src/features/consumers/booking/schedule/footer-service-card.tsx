import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { Text } from '#/ui/kit/text';
import { spacing } from '#/ui/theme/scales';

interface FooterServiceCardProps {
  name: string;
  /** Drawn, as the badges are. */
  price: ReactNode;
  badges: ReactNode;
}

export function FooterServiceCard({ name, price, badges }: FooterServiceCardProps) {
  const shared = useBookingStyles();
  return (
    <View style={[shared.card, styles.card]}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={shared.name}>
          {name}
        </Text>
        {badges}
      </View>
      {price}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, gap: 2 },
});
