import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { spacing } from '#/ui/theme/scales';

export function AddServiceLink({ onPress }: { onPress: () => void }) {
  const t = useT();
  const shared = useBookingStyles();
  return (
    <Pressable onPress={onPress} testID="booking-add-service" style={styles.link}>
      <Text style={shared.link}>{t('quorvane.booking.add-service')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', height: 44, justifyContent: 'center', paddingHorizontal: spacing.lg },
});
