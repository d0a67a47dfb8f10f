import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsReadRefused } from '#/core/query/use-is-read-refused';
import { useT } from '#/core/texts/use-t';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { AppText } from './app-text';
import { Button } from './button';

interface NoticeProps {
  icon?: ComponentProps<typeof Ionicons>['name'];
  title?: string;
  /** Left out, it says that the network is needed. */
  text?: string;
  /** Reads again what could not be read. If the person lacks the right, the notice says so instead. */
  onRetry?: () => unknown;
  retryTestID?: string;
  testID?: string;
  children?: ReactNode;
}

/** Stands in place of content that isn't there: there is none yet, or it could not be read. */
export function Notice(props: NoticeProps) {
  const { title, onRetry, retryTestID = 'retry', testID, children } = props;
  const t = useT();
  const colors = useColors();
  const isRefused = useIsReadRefused(onRetry !== undefined);
  const icon = isRefused ? 'lock-closed-outline' : (props.icon ?? 'cloud-offline-outline');
  const text = isRefused ? t('quorvane.common.not-allowed') : props.text;
  return (
    <View role={onRetry && 'alert'} style={styles.notice} testID={testID}>
      <Ionicons aria-hidden name={icon} size={56} color={colors.textDisabled} />
      {title ? (
        <AppText variant="title" style={styles.text}>
          {title}
        </AppText>
      ) : null}
      <AppText tone="secondary" style={styles.text}>
        {text ?? t('quorvane.cash.needs-network')}
      </AppText>
      {onRetry && (
        <Button
          variant="secondary"
          title={t('quorvane.common.retry')}
          onPress={() => onRetry()}
          testID={retryTestID}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.xxl,
  },
  text: { textAlign: 'center' },
});
