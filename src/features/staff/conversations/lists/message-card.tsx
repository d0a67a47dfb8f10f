import Ionicons from '@expo/vector-icons/Ionicons';

import type { LanguageState } from '#/features/staff/business-catalog/languages/language-status';
import { LanguageStrip } from '#/features/staff/business-catalog/languages/language-strip';
import { RecordCard } from '#/ui/business/record-card';
import { AppText } from '#/ui/kit/app-text';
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
export function MessageCard({ subtitle, languages, ...card }: MessageCardProps) {
  const colors = useColors();
  return (
    <RecordCard {...card} right={<Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}>
      <AppText variant="small" tone="tertiary">
        {subtitle}
      </AppText>
      {languages && <LanguageStrip items={languages} />}
    </RecordCard>
  );
}
