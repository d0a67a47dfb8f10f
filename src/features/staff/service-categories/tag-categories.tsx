import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import { type CategorySection, isLocked, type ServiceCategoryChoices } from '#/modules/business-catalog';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface TagCategoriesProps {
  section: CategorySection;
  choices: ServiceCategoryChoices;
  disabled: boolean;
  onToggle: (id: string) => void;
}

/** What businesses of one kind may offer. */
export function TagCategories({ section, choices, disabled, onToggle }: TagCategoriesProps) {
  const language = useLanguage();
  const colors = useColors();
  const { tag, categories } = section;
  return (
    <>
      <AppText role="heading" aria-level={3} bold variant="small" tone="tertiary" style={styles.tag}>
        {localizedName(tag, language)}
      </AppText>
      <BusinessCard rows>
        {categories.map((category) => {
          const isChosen = choices.selectedIds.includes(category.id);
          const locked = isLocked(choices, category);
          return (
            <BusinessRow
              key={category.id}
              role="checkbox"
              title={localizedName(category, language)}
              bold={isChosen}
              selected={isChosen}
              disabled={disabled || locked}
              onPress={() => onToggle(category.id)}
              left={
                <Ionicons
                  name={isChosen ? 'checkbox' : 'square-outline'}
                  size={22}
                  color={isChosen ? colors.primary : colors.textMuted}
                />
              }
              right={locked ? <Ionicons name="lock-closed" size={16} color={colors.textMuted} /> : <></>}
              testID={`category-${tag.id}-${category.id}`}
            />
          );
        })}
      </BusinessCard>
    </>
  );
}

const styles = StyleSheet.create({ tag: { marginTop: spacing.sm, textTransform: 'uppercase' } });
