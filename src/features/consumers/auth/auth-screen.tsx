import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { keyboardScrollProps } from '#/platform/keyboard';
import { AppText } from '#/ui/kit/app-text';
import { FormArea } from '#/ui/kit/form-area';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { useWindowClass } from '#/ui/layout/window-class';

import { useAuthScreenStyles } from './auth-screen-styles';

interface AuthScreenProps {
  title: string;
  /** Explains the title. */
  hint?: string;
  children: ReactNode;
}

/** The frame of the screens around signing in: one column in the middle, which scrolls when it doesn't fit. */
export function AuthScreen({ title, hint, children }: AuthScreenProps) {
  const styles = useAuthScreenStyles();
  const { top, bottom } = useSafeAreaInsets();
  usePageTitle(title);
  const isWide = useWindowClass() !== 'compact';
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, isWide && styles.screenWide]}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
        {...keyboardScrollProps}
      >
        <View style={[styles.column, isWide && styles.columnWide]}>
          <AppText role="heading" variant="heading">
            {title}
          </AppText>
          {hint && (
            <AppText variant="small" tone="tertiary" style={styles.hint}>
              {hint}
            </AppText>
          )}
          <FormArea>{children}</FormArea>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
