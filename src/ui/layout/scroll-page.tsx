import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';

import { keyboardScrollProps } from '#/platform/keyboard';
import { FormArea } from '#/ui/kit/form-area';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { TopBar } from './top-bar';
import { useScrollColumn } from './use-scroll-column';

interface ScrollPageProps {
  title: string;
  /** Begins the test ids of the page, its back button and its scrolling part. */
  testID: string;
  /** In place of the title with the way back. */
  bar?: ReactNode;
  /** The tab bar floats over the end of the page. */
  underTabBar?: boolean;
  children: ReactNode;
}

/** A title above one scrolling column. */
export function ScrollPage({ title, testID, bar, underTabBar, children }: ScrollPageProps) {
  const styles = useStyles();
  const { contentContainerStyle: column, ...scrollProps } = useScrollColumn({ underTabBar });
  return (
    <View style={styles.page} testID={`${testID}-screen`}>
      {bar ?? <TopBar title={title} backTestID={`${testID}-back`} />}
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          {...scrollProps}
          {...keyboardScrollProps}
          contentContainerStyle={[column, styles.content]}
          testID={`${testID}-scroll`}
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
  content: { gap: spacing.lg, paddingTop: spacing.lg },
}));
