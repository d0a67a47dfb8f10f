import { ScrollView, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { RepeatCard } from './repeat-card';
import type { RepeatShortcut } from './repeat-shortcut';

export function RepeatShortcuts({ shortcuts }: { shortcuts: readonly RepeatShortcut[] }) {
  const t = useT();
  const styles = useStyles();
  if (shortcuts.length === 0) return null;
  return (
    <View style={styles.section} testID="repeat-shortcuts">
      <AppText role="heading" variant="title">
        {t('quorvane.visits.repeat-title')}
      </AppText>
      {/* Its scroll bar stays: a mouse has nothing else to scroll sideways with. */}
      <ScrollView horizontal style={styles.scroller} contentContainerStyle={styles.cards}>
        {shortcuts.map((shortcut) => (
          <RepeatCard key={shortcut.key} shortcut={shortcut} />
        ))}
      </ScrollView>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  section: { gap: spacing.sm },
  // From one edge of the column to the other, so that cards don't end in the middle of nowhere.
  scroller: { marginHorizontal: -spacing.lg },
  // Three cards just fit into the widest column.
  cards: {
    gap: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingVertical: spacing.xs,
  },
}));
