import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { useHeldScreen } from '#/ui/layout/use-step-back';
import { spacing } from '#/ui/theme/scales';

interface FormPageProps {
  title: string;
  /** Begins the test ids of the page and of its cancel button. */
  testID: string;
  onCancel: () => void;
  /** It is on its way and can't be given up any more. */
  isSending: boolean;
  children: ReactNode;
}

/** What is written here is published or given up. */
export function FormPage({ title, testID, onCancel, isSending, children }: FormPageProps) {
  const t = useT();
  const insets = useSafeAreaInsets();
  usePageTitle(title);
  // If it fails, what was written is still there.
  useHeldScreen(isSending);
  const bar = (
    <View style={[styles.bar, { marginTop: insets.top }]}>
      <View style={styles.side}>
        <TextButton
          title={t('quorvane.common.cancel')}
          disabled={isSending}
          onPress={onCancel}
          testID={`${testID}-cancel`}
        />
      </View>
      <AppText variant="title" role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.side} />
    </View>
  );
  return (
    <ScrollPage title={title} testID={testID} bar={bar} underTabBar={false}>
      {children}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    minHeight: 48,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.lg,
  },
  // Room for the button beside a long title. Phones would break its word in large text if it had no basis.
  side: {
    flexGrow: 1,
    flexBasis: Platform.OS === 'web' ? 0 : 'auto',
    minWidth: 72,
    alignItems: 'flex-start',
  },
  title: { flexShrink: 1, textAlign: 'center' },
});
