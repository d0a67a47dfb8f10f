import { memo, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { categoryLabel, type FeedCategory } from '#/modules/feed';
import { Chip } from '#/ui/kit/chip';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

interface CategoryChipsProps {
  /** Left out while nobody knows them: their row is there, so that what stands below stays in its place. */
  categories: readonly FeedCategory[] | undefined;
  /** Null: all of them. */
  selectedId: string | null;
  onSelect: (id: string | null) => void;
  testID?: string;
}

/** Chooses of which category a feed shows posts. */
export const CategoryChips = memo(function CategoryChips(props: CategoryChipsProps) {
  const { categories, selectedId, onSelect, testID = 'feed-categories' } = props;
  const t = useT();
  const language = useLanguage();
  const chosen = useRef<View>(null);
  if (categories?.length === 0) return null;
  const choices = [
    { id: null, label: t('quorvane.feed.category-all') },
    ...(categories ?? []).map((category) => ({ id: category.id, label: categoryLabel(category, language) })),
  ];
  return (
    <SideScroller chosen={chosen} contentContainerStyle={styles.chips} testID={testID}>
      {choices.map(({ id, label }) => (
        <Chip
          key={id}
          ref={id === selectedId ? chosen : undefined}
          label={label}
          selected={id === selectedId}
          onPress={() => onSelect(id)}
          testID={`feed-category-${id ?? 'all'}`}
        />
      ))}
    </SideScroller>
  );
});

const styles = StyleSheet.create({
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
