import type { ComponentProps } from 'react';

import { makeStyles } from '#/ui/theme/make-styles';
import type { Palette } from '#/ui/theme/palette';
import { fontSizes } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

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
  const styles = useStyles();
  const colors = useColors();
  return (
    <Text
      {...rest}
      style={[styles[variant], { color: colors[toneColors[tone]] }, bold && styles.bold, style]}
    />
  );
}

const toneColors = {
  default: 'text',
  body: 'textBody',
  secondary: 'textSecondary',
  tertiary: 'textTertiary',
  muted: 'textMuted',
  link: 'link',
  danger: 'danger',
  success: 'success',
} satisfies Record<AppTextTone, keyof Palette>;

const useStyles = makeStyles(() => ({
  caption: { fontSize: fontSizes.caption },
  small: { fontSize: fontSizes.small },
  body: { fontSize: fontSizes.body },
  title: { fontSize: fontSizes.title, fontWeight: '700' },
  heading: { fontSize: fontSizes.heading, fontWeight: '800' },
  display: { fontSize: fontSizes.display, fontWeight: '800' },
  bold: { fontWeight: '700' },
}));
