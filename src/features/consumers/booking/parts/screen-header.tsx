import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '#/ui/kit/text';
import { usePageTitle } from '#/ui/layout/use-page-title';

import { BackButton } from './back-button';
import { useBookingStyles } from './use-booking-styles';

interface ScreenHeaderProps {
  title: string;
  onBack: () => void;
  /** There is no way back right now. */
  disabled?: boolean;
}

export function ScreenHeader({ title, onBack, disabled }: ScreenHeaderProps) {
  const styles = useBookingStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(title);
  return (
    <View style={[styles.column, styles.inset, styles.topBar, { paddingTop: insets.top + 10 }]}>
      <BackButton disabled={disabled} onPress={onBack} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}
