import type { ReactNode, Ref } from 'react';
import { ActivityIndicator, type StyleProp, type View, type ViewStyle } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import type { Palette } from '#/ui/theme/palette';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useAskFields, useCloseWhile } from './form-area';
import { Pressable } from './pressable';
import { Text } from './text';

export type ButtonVariant = 'primary' | 'secondary' | 'danger' | 'dangerOutline' | 'ghost';

interface ButtonProps {
  title: string;
  onPress: () => void;
  variant?: ButtonVariant;
  disabled?: boolean;
  loading?: boolean;
  /** Whether it saves the fields around it, as the main button of a form does. */
  saves?: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<View>;
}

export function Button(props: ButtonProps) {
  const {
    title,
    onPress,
    variant = 'primary',
    disabled = false,
    loading = false,
    saves = variant === 'primary',
    icon,
    style,
    testID,
    ref,
  } = props;
  const styles = useStyles();
  const colors = useColors();
  useCloseWhile(loading);
  const askFields = useAskFields();
  const inactive = disabled || loading;
  const look = looks[variant];

  return (
    <Pressable
      ref={ref}
      aria-label={title}
      aria-busy={loading}
      disabled={inactive}
      onPress={() => {
        if (saves) askFields();
        onPress();
      }}
      testID={testID}
      style={[styles.base, styles[variant], inactive && styles.inactive, style]}
    >
      {loading ? (
        <ActivityIndicator color={colors[look.spinner]} />
      ) : (
        <>
          {icon}
          <Text style={[styles.label, { color: colors[look.label] }]}>{title}</Text>
        </>
      )}
    </Pressable>
  );
}

const looks = {
  primary: { label: 'onPrimary', spinner: 'onPrimary' },
  secondary: { label: 'text', spinner: 'text' },
  danger: { label: 'onMedia', spinner: 'onMedia' },
  dangerOutline: { label: 'danger', spinner: 'danger' },
  ghost: { label: 'link', spinner: 'text' },
} satisfies Record<ButtonVariant, Record<'label' | 'spinner', keyof Palette>>;

const useStyles = makeStyles((colors) => ({
  base: {
    minHeight: 48,
    borderRadius: radii.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  primary: { backgroundColor: colors.primary },
  secondary: { backgroundColor: colors.surfaceMuted, borderWidth: 1, borderColor: colors.border },
  danger: { backgroundColor: colors.danger },
  dangerOutline: { borderWidth: 1, borderColor: colors.dangerBorder },
  ghost: { backgroundColor: 'transparent' },
  inactive: { opacity: 0.4 },
  label: { fontSize: fontSizes.body + 1, fontWeight: '600', flexShrink: 1, textAlign: 'center' },
}));
