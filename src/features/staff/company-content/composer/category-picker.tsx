import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import type { PostCategoryOption } from '#/modules/company-content';
import { AppText } from '#/ui/kit/app-text';
import { CheckChips } from '#/ui/kit/check-chips';
import { TextButton } from '#/ui/kit/text-button';

interface CategoryPickerProps {
  categories: readonly PostCategoryOption[];
  selectedIds: readonly string[];
  onToggle: (id: string) => void;
}

export function CategoryPicker({ categories, selectedIds, onToggle }: CategoryPickerProps) {
  const t = useT();
  const router = useRouter();
  const { editCategories } = useBusinessModules();
  if (categories.length === 0) {
    return (
      <View style={styles.none}>
        <AppText tone="secondary">{t('quorvane.post.no-company-categories')}</AppText>
        {editCategories && (
          <TextButton
            title={t('quorvane.business.setup.categories')}
            onPress={() => router.push('/service-categories')}
            testID="post-choose-categories"
          />
        )}
      </View>
    );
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

const styles = StyleSheet.create({ none: { alignItems: 'flex-start' } });
