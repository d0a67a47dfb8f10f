import Ionicons from '@expo/vector-icons/Ionicons';

import { useIsReadRefused } from '#/core/query/use-is-read-refused';
import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { TextButton } from '#/ui/kit/text-button';
import { useColors } from '#/ui/theme/use-colors';

/** Stands above what doesn't need the catalog when that could not be read. */
export function CatalogLoadNotice({ onRetry }: { onRetry: () => unknown }) {
  const t = useT();
  const { textMuted } = useColors();
  const isRefused = useIsReadRefused();
  const icon = isRefused ? 'lock-closed-outline' : 'cloud-offline-outline';
  return (
    <BusinessCard rows role="alert" testID="catalog-load-failed">
      <BusinessRow
        left={<Ionicons aria-hidden name={icon} size={22} color={textMuted} />}
        title={t(isRefused ? 'quorvane.common.not-allowed' : 'quorvane.business.load-failed')}
        bold={false}
        right={
          <TextButton
            title={t('quorvane.common.retry')}
            onPress={() => void onRetry()}
            testID="catalog-retry"
          />
        }
      />
    </BusinessCard>
  );
}
