import { useLanguage } from '#/core/texts/use-t';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { localizedName } from '#/ui/format/localized-name';

export interface PromotionTargets {
  categories: { id: string; name: string }[];
  services: { id: string; name: string }[];
  isPending: boolean;
  /** Nobody knows what there is. */
  isError: boolean;
  refetch: () => unknown;
}

/** What a rule can apply to; nothing for those who may not see what the company offers. */
export function usePromotionTargets(companyId: string, enabled: boolean): PromotionTargets {
  const language = useLanguage();
  const { data, isLoading, isLoadingError, refetch } = useMyBusinessCatalog(companyId, enabled);
  const { categories = [], services = [] } = (enabled && data) || {};
  return {
    categories: categories.map((category) => ({ id: category.id, name: localizedName(category, language) })),
    services: services.map(({ id, name }) => ({ id, name })),
    isPending: isLoading,
    isError: isLoadingError,
    refetch,
  };
}
