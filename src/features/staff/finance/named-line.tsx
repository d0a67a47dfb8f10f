import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

interface NamedLineProps {
  /** Stands before the name, such as a rank. */
  before?: ReactNode;
  /** Is cut off where two lines have no room for it. */
  name: string;
  detail?: string;
  /** What the line tells of it. */
  children: ReactNode;
}

/** A line of a card of figures, for somebody or something. */
export function NamedLine({ before, name, detail, children }: NamedLineProps) {
  return (
    <View style={styles.line}>
      {before}
      <View style={styles.texts}>
        <AppText numberOfLines={2}>{name}</AppText>
        {detail ? (
          <AppText variant="small" tone="tertiary" numberOfLines={2}>
            {detail}
          </AppText>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: 2 },
  texts: { flex: 1 },
});
