import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { FailureText } from './failure-text';
import { useRefusingField } from './form-area';
import { Text } from './text';
import { TextInput } from './text-input';

interface TextFieldProps extends ComponentProps<typeof TextInput> {
  label?: string;
  error?: string;
}

export function TextField({ label, error, style, ...rest }: TextFieldProps) {
  const styles = useStyles();
  const colors = useColors();
  const field = useRefusingField(Boolean(error));
  return (
    <View ref={field} style={styles.field}>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <TextInput
        placeholderTextColor={colors.textMuted}
        accessibilityLabel={label || rest.placeholder}
        {...rest}
        style={[styles.input, error ? styles.invalid : null, style]}
      />
      {error ? <FailureText>{error}</FailureText> : null}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  field: { gap: spacing.xs },
  label: { fontSize: fontSizes.small, fontWeight: '600', color: colors.textSecondary },
  input: {
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radii.sm,
    padding: spacing.md,
    fontSize: 16,
    color: colors.text,
    backgroundColor: colors.bg,
    minHeight: 48,
  },
  invalid: { borderColor: colors.danger },
}));
