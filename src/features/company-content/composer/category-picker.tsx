import { useT } from '#/core/texts/use-t';
import type { PostCategoryOption } from '#/modules/company-content';
import { AppText } from '#/ui/kit/app-text';
import { CheckChips } from '#/ui/kit/check-chips';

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
    <CheckChips
      label={t('quorvane.application.categories')}
      options={categories.map(({ id, name }) => ({ value: id, label: name }))}
      values={selectedIds}
      onToggle={onToggle}
      testID="post-category"
    />
  );
}
