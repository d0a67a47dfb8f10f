import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { keyboardScrollProps } from '#/platform/keyboard';
import { IconButton } from '#/ui/kit/icon-button';
import { Text } from '#/ui/kit/text';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { useIsPane } from '#/ui/layout/pane';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface SettingsPageProps {
  title: string;
  /** Begins the test ids of the page, its back button and its scrolling part. */
  testID: string;
  /** The tab bar floats over the end of the page. */
  underTabBar?: boolean;
  children: ReactNode;
}

/** The frame of the settings and of the pages behind them: a title above one scrolling column. */
export function SettingsPage({ title, testID, underTabBar = true, children }: SettingsPageProps) {
  const t = useT();
  const router = useRouter();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const isPane = useIsPane();
  const collapseOnScroll = useCollapseOnScroll();
  return (
    <View style={[styles.page, { paddingTop: insets.top }]} testID={`${testID}-screen`}>
      <View style={styles.topBar}>
        <View style={styles.side}>
          {isPane ? null : (
            <IconButton
              icon="chevron-back"
              size={26}
              label={t('quorvane.common.back')}
              onPress={() => router.back()}
              testID={`${testID}-back`}
            />
          )}
        </View>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.side} />
      </View>
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          {...collapseOnScroll}
          {...keyboardScrollProps}
          contentContainerStyle={[
            styles.column,
            { paddingBottom: insets.bottom + (underTabBar ? 120 : spacing.xl) },
          ]}
          testID={`${testID}-scroll`}
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { flex: 1, backgroundColor: colors.bg },
  fill: { flex: 1 },
  topBar: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
  },
  side: { width: 40 },
  title: { flexShrink: 1, fontSize: 18, fontWeight: '800', color: colors.text },
  column: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.lg,
    gap: spacing.lg,
  },
}));
