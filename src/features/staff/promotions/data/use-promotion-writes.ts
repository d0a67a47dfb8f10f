import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { PromotionSave } from '#/modules/promotions';
import { promotionsKey } from '#/queries/promotions/promotions-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

const refreshPromotions = (client: QueryClient, companyId: string) =>
  refreshAfterWrite(client, [promotionsKey(companyId)]);

/** For one form: when nobody knows whether a new promotion was saved, the next try looks for it first. */
export function useSavePromotion(companyId: string) {
  const { savePromotionUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: PromotionSave) => savePromotionUseCase.execute(companyId, input)),
    refresh: (client) => refreshPromotions(client, companyId),
  });
}

interface PromotionTranslation {
  id: string;
  language: string;
  /** Only what was changed. */
  typed: Partial<TranslatedText>;
}

export function useSavePromotionTranslation(companyId: string) {
  const { savePromotionTranslationUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, language, typed }: PromotionTranslation) =>
      savePromotionTranslationUseCase.execute(companyId, id, language, typed),
    refresh: (client) => refreshPromotions(client, companyId),
  });
}

export function useDeletePromotion(companyId: string) {
  const { deletePromotionUseCase } = useContainer();
  return useRefreshedWrite({
    send: (promotionId: string) => deletePromotionUseCase.execute(companyId, promotionId),
    refresh: (client) => refreshPromotions(client, companyId),
  });
}
