import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useRefusingField } from '#/ui/kit/form-area';

interface LabelledFieldProps {
  label?: string;
  /** Helps to fill it in. */
  hint?: string;
  error?: string | null;
  /** Names itself to screen readers. */
  children: ReactNode;
}

/** Something to fill in or to choose in the company's forms. For a text there is `BusinessField`. */
export function LabelledField({ label, hint, error, children }: LabelledFieldProps) {
  const field = useRefusingField(Boolean(error));
  return (
    <View ref={field} style={styles.field}>
      {label ? (
        <AppText bold style={styles.label}>
          {label}
        </AppText>
      ) : null}
      {children}
      {hint ? (
        <AppText variant="small" tone="tertiary">
          {hint}
        </AppText>
      ) : null}
      {error ? <FailureText>{error}</FailureText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { fontSize: 14 },
});
