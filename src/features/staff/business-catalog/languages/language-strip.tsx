import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Badge } from '#/ui/business/badge';

import { type LanguageState, statusTones } from './language-status';

interface LanguageStripProps {
  items: readonly LanguageState[];
  testID?: string;
}

/** How a text stands in each language, in the room of one line of a list. */
export function LanguageStrip({ items, testID }: LanguageStripProps) {
  const t = useT();
  return (
    <View style={styles.strip} testID={testID}>
      {items.map(({ code, status }) => {
        const lacks = status === 'missing' || status === 'outdated';
        const words = [code.toUpperCase(), lacks && t(`quorvane.conversations.status.${status}`)];
        return <Badge key={code} label={words.filter(Boolean).join(' · ')} tone={statusTones[status]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
