import { StyleSheet, View } from 'react-native';

/** The colour that something has in a chart, before its name. */
export function Swatch({ color }: { color: string }) {
  return <View aria-hidden style={[styles.swatch, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({ swatch: { width: 12, height: 12, borderRadius: 3 } });
