import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const FORM_MAX_WIDTH = 640;

/**
 * Around a form screen, so that it doesn't stretch across a tablet. The screen itself has to: the one behind it would
 * show at its sides while it slides in.
 */
export function CenteredScreen({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', maxWidth: FORM_MAX_WIDTH, alignSelf: 'center' },
});
