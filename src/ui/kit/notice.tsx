import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { AppText } from './app-text';

interface NoticeProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  title?: string;
  text: string;
  testID?: string;
  children?: ReactNode;
}

/** What stands in place of content that isn't there. */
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
