import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { FailureText } from '#/ui/kit/failure-text';
import { TextButton } from '#/ui/kit/text-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface FailedReadProps {
  /** Left out, it says that the network is needed. */
  text?: string;
  onRetry: () => unknown;
}

/** In place of a part of the screen that could not be read. */
export function FailedRead({ text, onRetry }: FailedReadProps) {
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.failure}>
      <FailureText>{text ?? t('quorvane.clients.needs-network')}</FailureText>
      <TextButton title={t('quorvane.common.retry')} onPress={() => void onRetry()} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  failure: { alignItems: 'flex-start', gap: spacing.md, paddingVertical: spacing.sm },
}));
