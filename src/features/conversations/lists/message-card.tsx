import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { LanguageState } from '#/features/business-catalog/languages/language-status';
import { LanguageStrip } from '#/features/business-catalog/languages/language-strip';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { useColors } from '#/ui/theme/use-colors';

interface MessageCardProps {
  title: string;
  subtitle: string;
  /** How it stands in each language; left out for a company with a single one. */
  languages?: readonly LanguageState[];
  onPress: () => void;
  testID: string;
}

/** A message for clients, in the list that leads to it. */
export function MessageCard({ title, subtitle, languages, onPress, testID }: MessageCardProps) {
  const colors = useColors();
  return (
    <Pressable onPress={onPress} testID={testID} style={styles.pressable}>
      <BusinessCard>
        <View style={styles.head}>
          <AppText bold numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />
        </View>
        <AppText variant="small" tone="tertiary">
          {subtitle}
        </AppText>
        {languages && <LanguageStrip items={languages} />}
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
