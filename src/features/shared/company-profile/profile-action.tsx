import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

import { AppText } from '#/ui/kit/app-text';
import { Pressable, type PressableProps } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import type { Palette } from '#/ui/theme/palette';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ProfileActionProps extends PressableProps {
  look?: keyof typeof contentColors;
  icon?: ComponentProps<typeof Ionicons>['name'];
  /** Without one, the button is no wider than its icon needs. */
  title?: string;
}

/** One of the buttons below a company's name. */
export function ProfileAction({ look = 'plain', icon, title, ...pressable }: ProfileActionProps) {
  const styles = useStyles();
  const color = useColors()[contentColors[look]];
  return (
    <Pressable {...pressable} style={[styles.action, title !== undefined && styles.titled, styles[look]]}>
      {icon && <Ionicons name={icon} size={20} color={color} />}
      {title !== undefined && (
        <AppText bold numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </AppText>
      )}
    </Pressable>
  );
}

const contentColors = {
  plain: 'text',
  primary: 'onPrimary',
  emphasised: 'onMedia',
  whatsApp: 'success',
} satisfies Record<string, keyof Palette>;

const useStyles = makeStyles((colors) => ({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
  },
  titled: { flexGrow: 1 },
  title: { flexShrink: 1 },
  plain: { backgroundColor: colors.surfaceAlt },
  primary: { backgroundColor: colors.primary },
  emphasised: { backgroundColor: colors.link },
  whatsApp: { backgroundColor: colors.successSoft },
}));
