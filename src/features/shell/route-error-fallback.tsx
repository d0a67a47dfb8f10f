import type { ErrorBoundaryProps } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import { captureError } from '#/core/monitoring';
import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

/** Takes the place of what could not be drawn. The root's is drawn outside every provider, so it needs none. */
export function RouteErrorFallback({ error, retry }: ErrorBoundaryProps) {
  const t = useT();
  const styles = useStyles();
  useEffect(() => captureError(error, { source: 'route-error-boundary' }), [error]);
  return (
    <View style={styles.screen} testID="route-error">
      <AppText variant="heading" bold style={styles.centered}>
        {t('quorvane.error.screen-title')}
      </AppText>
      <AppText tone="secondary" style={styles.centered}>
        {t('quorvane.error.screen-body')}
      </AppText>
      <Button
        title={t('quorvane.common.retry')}
        onPress={() => void retry()}
        testID="route-error-retry"
        style={styles.button}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.xl,
    backgroundColor: colors.bg,
  },
  centered: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
}));
