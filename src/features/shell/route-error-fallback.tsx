import {
  type ErrorBoundaryProps,
  type Href,
  useGlobalSearchParams,
  usePathname,
  useRouter,
  useSegments,
} from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { captureError } from '#/core/monitoring';
import { forgetUnshown } from '#/core/query/forget-unshown';
import { queryClient } from '#/core/query/query-client';
import { useT } from '#/core/texts/use-t';
import { buildId } from '#/platform/build-id';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { linkTarget } from './personal-mode/link-target';

/** Takes the place of what could not be drawn. The root's is drawn outside every provider, so it needs none. */
export function RouteErrorFallback({ error, retry }: ErrorBoundaryProps) {
  const t = useT();
  const styles = useStyles();
  const router = useRouter();
  // The screens of the part that failed are forgotten while this one stands in their place.
  const [failedAt] = useState(linkTarget(usePathname(), useSegments(), useGlobalSearchParams()));
  const drawAgain = async () => {
    await retry();
    router.replace(failedAt as Href);
  };
  useEffect(() => {
    captureError(error, { source: 'route-error-boundary' });
    // At once: people may also start the app again. Nothing that failed is on display any more.
    forgetUnshown(queryClient);
    // Some rows are also held in memory: then it takes the next start.
    new SqliteRowStore(buildId).clearFormer().catch(captureError);
  }, [error]);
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
        onPress={drawAgain}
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
