import { useT } from '#/core/texts/use-t';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

export function AddServiceLink({ onPress }: { onPress: () => void }) {
  const t = useT();
  const shared = useBookingStyles();
  const styles = useStyles();
  return (
    <Pressable onPress={onPress} testID="booking-add-service" style={styles.link}>
      <Text style={shared.link}>{t('quorvane.booking.add-service')}</Text>
    </Pressable>
  );
}

const useStyles = makeStyles(() => ({
  link: { alignSelf: 'center', height: 44, justifyContent: 'center', paddingHorizontal: 16 },
}));
