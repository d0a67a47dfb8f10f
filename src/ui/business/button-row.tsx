import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ButtonRowProps {
  children: ReactNode;
  /** Whether those whose label would be cut, as in large text, stand below. */
  wraps?: boolean;
}

/** Buttons side by side, each as wide as the others. */
export function ButtonRow({ children, wraps = false }: ButtonRowProps) {
  const count = Children.toArray(children).filter(Boolean).length;
  // Thirds are rounded down, or the last one may not fit.
  const minWidth = `${Math.floor(100_000 / count) / 1000}%` as const;
  return (
    <View style={wraps ? styles.grid : styles.row}>
      {Children.map(
        children,
        (button) =>
          button && <View style={wraps ? [styles.cell, { minWidth }] : styles.share}>{button}</View>,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  share: { flex: 1 },
  // The space between them is the cells' own, so that they fill a row exactly.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -5 },
  cell: { flexGrow: 1, padding: 5 },
});
