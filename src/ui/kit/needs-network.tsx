import { useT } from '#/core/texts/use-t';

import { Button } from './button';
import { Notice } from './notice';

/** Stands where a read has failed and nothing is stored that could be shown. */
export function NeedsNetwork({ onRetry }: { onRetry: () => unknown }) {
  const t = useT();
  return (
    <Notice icon="cloud-offline-outline" text={t('quorvane.cash.needs-network')} testID="needs-network">
      <Button variant="secondary" title={t('quorvane.common.retry')} onPress={onRetry} testID="retry" />
    </Notice>
  );
}
