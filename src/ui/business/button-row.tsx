import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Buttons side by side, each as wide as the others. */
export function ButtonRow({ children }: { children: ReactNode }) {
  return (
    <View style={styles.row}>
      {Children.map(children, (button) => button && <View style={styles.share}>{button}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  share: { flex: 1 },
});
