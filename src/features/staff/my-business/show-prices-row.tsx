import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useSetShowPrices } from '#/queries/business-catalog/use-company-text-writes';
import { BusinessRow } from '#/ui/business/business-row';
import { Switch } from '#/ui/kit/switch';
import { useColors } from '#/ui/theme/use-colors';

interface ShowPricesRowProps {
  companyId: string;
  showPrices: boolean;
}

/** Whether clients see what the services cost. */
export function ShowPricesRow({ companyId, showPrices }: ShowPricesRowProps) {
  const t = useT();
  const { text } = useColors();
  const { mutateAsync: setShowPrices, isPending, variables } = useSetShowPrices(companyId);
  const title = t('quorvane.business.show-prices');
  return (
    <BusinessRow
      left={<Ionicons aria-hidden name="pricetag-outline" size={22} color={text} />}
      title={title}
      subtitle={t('quorvane.business.show-prices-hint')}
      right={
        <Switch
          label={title}
          value={isPending ? variables : showPrices}
          disabled={isPending}
          onChange={(isOn) =>
            void setShowPrices(isOn).catch((error) =>
              showCatalogFailure(error, 'quorvane.common.try-again-later'),
            )
          }
          testID="business-show-prices"
        />
      }
    />
  );
}
