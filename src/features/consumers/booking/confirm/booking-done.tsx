import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { useT } from '#/core/texts/use-t';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { openVisits } from '#/features/consumers/visits/open-visits';
import { announce } from '#/platform/announce';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

export function BookingDone({ company, onBack }: { company: string; onBack: () => void }) {
  const t = useT();
  const colors = useBookingColors();
  const shared = useBookingStyles();
  const styles = useStyles();
  const title = t('quorvane.booking.done-title');
  const text = t('quorvane.booking.done-text', { company });
  useEffect(() => announce(`${title} ${text}`), [title, text]);
  return (
    <ScrollView style={shared.screen} contentContainerStyle={styles.center} testID="booking-done">
      <Animated.View entering={ZoomIn.duration(350)}>
        <Ionicons aria-hidden name="checkmark-circle" size={72} color={colors.available} />
      </Animated.View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <View style={[shared.buttons, styles.buttons]}>
        <BookingButton
          title={t('quorvane.booking.see-visits')}
          onPress={openVisits}
          testID="booking-see-visits"
        />
        <BookingButton secondary title={t('quorvane.common.back')} onPress={onBack} />
      </View>
    </ScrollView>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  center: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.xl,
  },
  title: { fontSize: 26, fontWeight: '800', textAlign: 'center', color: booking.text },
  text: { fontSize: 16, lineHeight: 23, textAlign: 'center', color: booking.textMuted },
  buttons: { marginTop: spacing.xl },
}));
