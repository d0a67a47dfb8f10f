import Ionicons from '@expo/vector-icons/Ionicons';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { AccountSwitcherTitle } from '#/features/shared/account/account-switcher-title';
import { keyboardScrollProps } from '#/platform/keyboard';
import { AppWindow } from '#/ui/kit/app-window';
import { FormArea } from '#/ui/kit/form-area';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { GateStep, type GateStepProps } from './gate-step';

/** Covers the whole app. People leave it by doing what the step asks, or for another account. */
export function GateWindow(props: GateStepProps) {
  const t = useT();
  const styles = useStyles();
  const { textMuted } = useColors();
  const insets = useSafeAreaInsets();
  return (
    <AppWindow animationType="fade" onRequestClose={() => {}} aria-label={t('quorvane.tabs.cash')}>
      {/* Browsers put the focus on the first thing that takes it: no button is to look chosen. */}
      <KeyboardAvoidingView tabIndex={-1} behavior="padding" style={styles.window} testID="cash-gate">
        <View style={[styles.column, { paddingTop: insets.top + spacing.sm }]}>
          <AccountSwitcherTitle />
        </View>
        <ScrollView
          {...keyboardScrollProps}
          contentContainerStyle={[
            styles.column,
            styles.content,
            { paddingBottom: insets.bottom + spacing.xl },
          ]}
        >
          <Ionicons aria-hidden name="lock-closed-outline" size={40} color={textMuted} />
          <FormArea>
            <GateStep {...props} />
          </FormArea>
        </ScrollView>
      </KeyboardAvoidingView>
    </AppWindow>
  );
}

const useStyles = makeStyles(({ bg }) => ({
  window: { flex: 1, outlineWidth: 0, backgroundColor: bg },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: spacing.lg },
  content: { gap: spacing.md, paddingTop: spacing.xl },
}));
