import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import {
  type CategoryChoice,
  chosenCategories,
  isLocked,
  reorderChosen,
  type ServiceCategoryChoices,
} from '#/modules/business-catalog';
import { BusinessCard } from '#/ui/business/business-card';
import type { DragControls } from '#/ui/business/drag-row';
import { DraggableList } from '#/ui/business/draggable-list';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

const ROW_HEIGHT = 64;

interface ChosenCategoriesProps {
  choices: ServiceCategoryChoices;
  disabled: boolean;
  /** Gets all chosen ids in their new order. */
  onReorder: (ids: string[]) => void;
  onRemove: (id: string) => void;
}

/** What the company offers, in the order that its clients see. */
export function ChosenCategories({ choices, disabled, onReorder, onRemove }: ChosenCategoriesProps) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const chosen = chosenCategories(choices);
  if (chosen.length === 0) {
    return <AppText tone="secondary">{t('quorvane.business.categories.none-selected')}</AppText>;
  }

  const renderRow = (category: CategoryChoice, index: number, { dragging, handle }: DragControls) => (
    <View
      style={[styles.row, index > 0 && styles.divider, dragging && styles.dragged]}
      testID={`chosen-category-${category.id}`}
    >
      {handle(
        <View style={styles.handle}>
          <Ionicons
            name="reorder-three"
            size={24}
            color={disabled ? colors.textDisabled : colors.textMuted}
          />
        </View>,
      )}
      <View style={styles.texts}>
        <AppText bold numberOfLines={1}>
          {localizedName(category, language)}
        </AppText>
        <AppText variant="small" tone="tertiary" numberOfLines={1}>
          {t('quorvane.business.categories.service-count', { n: category.serviceCount })}
        </AppText>
      </View>
      <IconButton
        icon="close"
        size={20}
        label={t('quorvane.business.categories.remove')}
        disabled={disabled || isLocked(choices, category)}
        onPress={() => onRemove(category.id)}
        testID={`chosen-category-${category.id}-remove`}
      />
    </View>
  );

  return (
    <BusinessCard rows>
      <DraggableList
        data={chosen}
        rowHeight={ROW_HEIGHT}
        disabled={disabled}
        onReorder={(ids) => onReorder(reorderChosen(choices.selectedIds, ids))}
        renderRow={renderRow}
        labels={{
          moveUp: t('quorvane.business.categories.move-up'),
          moveDown: t('quorvane.business.categories.move-down'),
        }}
        rowAccessibilityLabel={(category) => localizedName(category, language)}
      />
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingRight: 14,
    backgroundColor: colors.surfaceMuted,
  },
  divider: { borderTopWidth: 1, borderTopColor: colors.borderStrong },
  dragged: { borderTopWidth: 0, backgroundColor: colors.bg },
  handle: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
}));
