import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useOpenLegal } from '#/features/consumers/legal/use-open-legal';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

const BOX_SIZE = 26;
const LEGAL_PAGES = ['terms', 'privacy'] as const;

interface TermsCheckboxProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  testID?: string;
}

export function TermsCheckbox({ checked, onChange, testID = 'terms-checkbox' }: TermsCheckboxProps) {
  const t = useT();
  const colors = useColors();
  const openLegal = useOpenLegal();
  return (
    <View>
      <Pressable
        role="checkbox"
        selected={checked}
        aria-label={t('quorvane.terms.agree')}
        onPress={() => onChange(!checked)}
        style={styles.row}
        testID={testID}
      >
        <Ionicons
          name={checked ? 'checkbox' : 'square-outline'}
          size={BOX_SIZE}
          color={checked ? colors.primary : colors.textMuted}
        />
        <AppText variant="small" tone="secondary" style={styles.label}>
          {t('quorvane.terms.agree')}
        </AppText>
      </Pressable>
      <View style={styles.links}>
        {LEGAL_PAGES.map((page) => (
          <Pressable
            key={page}
            role="link"
            hitSlop={8}
            onPress={() => openLegal(page)}
            style={styles.link}
            testID={`${testID}-${page}`}
          >
            <AppText variant="small" tone="link" bold>
              {t(`quorvane.legal.${page}`)}
            </AppText>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  label: { flex: 1, lineHeight: 18 },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.xl,
    marginLeft: BOX_SIZE + spacing.sm,
  },
  // With the touch margin around it, 44 high.
  link: { paddingVertical: 6 },
});
