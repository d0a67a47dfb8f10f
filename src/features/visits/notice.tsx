/*
 * Draws a centred column with a large icon, an optional heading, a text and whatever children the
 * caller adds below, such as a button. It holds no state: colours come from the theme, and the
 * props decide the rest.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface NoticeProps {
  /**
   * Typed from the icon set itself, so that a name it lacks fails to compile.
   */
  icon: ComponentProps<typeof Ionicons>['name'];
  /**
   * An empty title counts as none, so no blank heading takes up a gap.
   */
  title?: string;
  text: string;
  testID?: string;
  children?: ReactNode;
}

/** What stands in place of a list that has nothing to show. */
export function Notice({ icon, title, text, testID, children }: NoticeProps) {
  const styles = useStyles();
  const colors = useColors();
  return (
    <View style={styles.notice} testID={testID}>
      <Ionicons name={icon} size={56} color={colors.textDisabled} />
      {title ? (
        <AppText variant="title" style={styles.text}>
          {title}
        </AppText>
      ) : null}
      <AppText tone="secondary" style={styles.text}>
        {text}
      </AppText>
      {children}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  notice: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.xxl,
  },
  text: { textAlign: 'center' },
}));
