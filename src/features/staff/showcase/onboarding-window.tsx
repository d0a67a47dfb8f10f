import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '#/ui/kit/app-text';
import { AppWindow } from '#/ui/kit/app-window';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface OnboardingWindowProps {
  visible: boolean;
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string;
  text: string;
  /** By the system's way back. */
  onClose: () => void;
  children: ReactNode;
  testID: string;
}

/** Tells people in front of everything else where they are with their first steps. */
export function OnboardingWindow(props: OnboardingWindowProps) {
  const { visible, icon, title, text, onClose, children, testID } = props;
  const styles = useStyles();
  const colors = useColors();
  const insets = useSafeAreaInsets();
  return (
    <AppWindow visible={visible} animationType="slide" onRequestClose={onClose} aria-label={title}>
      <ScrollView
        style={styles.screen}
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top + spacing.xl, paddingBottom: insets.bottom + spacing.xl },
        ]}
        testID={testID}
      >
        <View style={styles.badge}>
          <Ionicons name={icon} size={36} color={colors.text} />
        </View>
        <AppText role="heading" variant="heading" style={styles.centred}>
          {title}
        </AppText>
        <AppText tone="secondary" style={styles.centred}>
          {text}
        </AppText>
        {children}
      </ScrollView>
    </AppWindow>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    justifyContent: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.xl,
  },
  badge: {
    alignSelf: 'center',
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: colors.surfaceAlt,
  },
  centred: { textAlign: 'center' },
}));
