import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { fontSizes } from '#/ui/theme/scales';

import { Text } from './text';

export type AppTextVariant = keyof typeof fontSizes;
export type AppTextTone =
  'default' | 'body' | 'secondary' | 'tertiary' | 'muted' | 'link' | 'danger' | 'success';

interface AppTextProps extends ComponentProps<typeof Text> {
  variant?: AppTextVariant;
  tone?: AppTextTone;
  bold?: boolean;
}

export function AppText({ variant = 'body', tone = 'default', bold, style, ...rest }: AppTextProps) {
  const tones = useTones();
  return <Text {...rest} style={[styles[variant], tones[tone], bold && styles.bold, style]} />;
}

const useTones = makeStyles((colors) => ({
  default: { color: colors.text },
  body: { color: colors.textBody },
  secondary: { color: colors.textSecondary },
  tertiary: { color: colors.textTertiary },
  muted: { color: colors.textMuted },
  link: { color: colors.link },
  danger: { color: colors.danger },
  success: { color: colors.success },
}));

const styles = StyleSheet.create({
  caption: { fontSize: fontSizes.caption },
  small: { fontSize: fontSizes.small },
  body: { fontSize: fontSizes.body },
  title: { fontSize: fontSizes.title, fontWeight: '700' },
  heading: { fontSize: fontSizes.heading, fontWeight: '800' },
  display: { fontSize: fontSizes.display, fontWeight: '800' },
  bold: { fontWeight: '700' },
});
