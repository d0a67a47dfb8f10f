import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

interface SettingsCardProps {
  title?: string;
  testID?: string;
  children: ReactNode;
}

export function SettingsCard({ title, testID, children }: SettingsCardProps) {
  const styles = useStyles();
  return (
    <View style={styles.card} testID={testID}>
      {title ? (
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { gap: 6, padding: 16, borderRadius: 14, backgroundColor: colors.surfaceMuted },
  title: { fontSize: 16, fontWeight: '800', color: colors.text },
}));
