import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

interface SectionTitleProps {
  title: string;
  /** Stands at the end of its line, such as a `TextButton`. */
  action?: ReactNode;
}

/** Names a part of a screen. */
export function SectionTitle({ title, action }: SectionTitleProps) {
  return (
    <View style={styles.line}>
      <AppText role="heading" aria-level={2} variant="title" style={styles.title}>
        {title}
      </AppText>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    marginTop: spacing.md,
  },
  title: { flexShrink: 1, fontWeight: '800' },
});
