import { StyleSheet, View } from 'react-native';

import { useIsReadRefused } from '#/core/query/use-is-read-refused';
import { useT } from '#/core/texts/use-t';
import { FailureText } from '#/ui/kit/failure-text';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

interface FailedReadProps {
  /** Left out, it says that the network is needed. If the person lacks the right, it says that instead. */
  text?: string;
  onRetry: () => unknown;
}

/** In place of a part of the screen that could not be read. */
export function FailedRead({ text, onRetry }: FailedReadProps) {
  const t = useT();
  const failure = useIsReadRefused()
    ? t('quorvane.common.not-allowed')
    : (text ?? t('quorvane.clients.needs-network'));
  return (
    <View style={styles.failure}>
      <FailureText>{failure}</FailureText>
      <TextButton title={t('quorvane.common.retry')} onPress={() => void onRetry()} />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { alignItems: 'flex-start', gap: spacing.md, paddingVertical: spacing.sm },
});
