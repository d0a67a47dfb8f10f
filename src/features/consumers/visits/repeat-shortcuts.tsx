import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

import { RepeatCard } from './repeat-card';
import type { RepeatShortcut } from './repeat-shortcut';

export function RepeatShortcuts({ shortcuts }: { shortcuts: readonly RepeatShortcut[] }) {
  const t = useT();
  if (shortcuts.length === 0) return null;
  return (
    <View style={styles.section} testID="repeat-shortcuts">
      <AppText role="heading" aria-level={2} variant="title">
        {t('quorvane.visits.repeat-title')}
      </AppText>
      <View style={styles.edgeToEdge}>
        <SideScroller contentContainerStyle={styles.cards}>
          {shortcuts.map((shortcut) => (
            <RepeatCard key={shortcut.key} shortcut={shortcut} />
          ))}
        </SideScroller>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  // From one edge of the column to the other, so that cards don't end in the middle of nowhere.
  edgeToEdge: { marginHorizontal: -spacing.lg },
  // Three cards just fit into the widest column.
  cards: {
    gap: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingVertical: spacing.xs,
  },
});
