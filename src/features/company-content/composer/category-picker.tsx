import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { PostCategoryOption } from '#/modules/company-content';
import { AppText } from '#/ui/kit/app-text';
import { Chip } from '#/ui/kit/chip';
import { spacing } from '#/ui/theme/scales';

interface CategoryPickerProps {
  categories: readonly PostCategoryOption[];
  selectedIds: readonly string[];
  onToggle: (id: string) => void;
}

export function CategoryPicker({ categories, selectedIds, onToggle }: CategoryPickerProps) {
  const t = useT();
  if (categories.length === 0) {
    return <AppText tone="secondary">{t('quorvane.post.no-company-categories')}</AppText>;
  }
  return (
    <View style={styles.chips}>
      {categories.map(({ id, name }) => (
        <Chip
          key={id}
          role="checkbox"
          label={name}
          selected={selectedIds.includes(id)}
          onPress={() => onToggle(id)}
          testID={`post-category-${id}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
