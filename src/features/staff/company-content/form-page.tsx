import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { keyboardScrollProps } from '#/platform/keyboard';
import { AppText } from '#/ui/kit/app-text';
import { FormArea } from '#/ui/kit/form-area';
import { TextButton } from '#/ui/kit/text-button';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface FormPageProps {
  title: string;
  /** Begins the test ids of the page and of its cancel button. */
  testID: string;
  onCancel: () => void;
  children: ReactNode;
}

/** What is written here is published or given up. */
export function FormPage({ title, testID, onCancel, children }: FormPageProps) {
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const { contentContainerStyle: column, ...scrollProps } = useScrollColumn({ underTabBar: false });
  usePageTitle(title);
  return (
    <View style={[styles.page, { paddingTop: insets.top }]} testID={testID}>
      <View style={[column, styles.bar]}>
        <View style={styles.side}>
          <TextButton title={t('quorvane.common.cancel')} onPress={onCancel} testID={`${testID}-cancel`} />
        </View>
        <AppText variant="title" role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <View style={styles.side} />
      </View>
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          {...scrollProps}
          {...keyboardScrollProps}
          contentContainerStyle={[column, styles.content]}
        >
          <FormArea>{children}</FormArea>
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { flex: 1, backgroundColor: colors.bg },
  fill: { flex: 1 },
  bar: { flexGrow: 0, flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingBottom: 0 },
  // Room for the button beside a long title.
  side: { flex: 1, minWidth: 72, alignItems: 'flex-start' },
  title: { flexShrink: 1, textAlign: 'center' },
  content: { gap: spacing.xl, paddingTop: spacing.md },
}));
