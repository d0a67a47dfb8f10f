/*
 * Shows a service's category as a row of chips inside a labelled field. The parent form owns the
 * chosen id: it comes in as value and each choice goes back through onChange, so nothing is kept
 * here. After the chips comes a dashed pill that opens the category screen, shown when the
 * business modules grant editCategories.
 */
import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import type { MyCategory } from '#/modules/business-catalog';
import { LabelledField } from '#/ui/business/labelled-field';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

interface CategoryFieldProps {
  categories: readonly MyCategory[];
  value: string;
  onChange: (id: string) => void;
  error: string | null;
}

/** Where a service stands. Whoever may choose the business's categories can add one that is missing. */
export function CategoryField({ categories, value, onChange, error }: CategoryFieldProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const styles = useStyles();
  // Without this right the chips stand alone, since the end slot then gets a falsy value.
  const { editCategories } = useBusinessModules();
  // Copied before sorting because sort works in place and the array belongs to the catalog that
  // the caller passed in. Sort orders 3, 1, 2 come out as 1, 2, 3, and equal ones keep the order
  // they came in.
  const inOrder = [...categories].sort((a, b) => a.sortOrder - b.sortOrder);
  return (
    <LabelledField label={t('quorvane.business.service.category')} error={error}>
      <ChoiceChips
        label={t('quorvane.business.service.category')}
        options={inOrder.map((category) => ({
          value: category.id,
          label: localizedName(category, language),
        }))}
        value={value}
        onChange={onChange}
        end={
          editCategories && (
            <Pressable
              hitSlop={5}
              onPress={() => router.push('/service-categories')}
              testID="service-category-add"
              style={styles.add}
            >
              <AppText tone="link" bold style={styles.label}>
                {t('quorvane.business.service.add-category')}
              </AppText>
            </Pressable>
          )
        }
        testID="service-category"
      />
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  add: {
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.link,
  },
  label: { fontSize: 14 },
}));
