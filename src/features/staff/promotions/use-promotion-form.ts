import { useState } from 'react';

import { NEW_PROMOTION, type Promotion, type PromotionDraft, type PromotionRule } from '#/modules/promotions';
import { useSheetWrites } from '#/ui/business/use-sheet-writes';

import { promotionErrorKey } from './data/promotion-error-key';
import { useDeletePromotion, useSavePromotion } from './data/use-promotion-writes';

export type PromotionFormState = ReturnType<typeof usePromotionForm>;

/** What is changed of a promotion, or typed of a new one (null), and how it is saved. */
export function usePromotionForm(companyId: string, promotion: Promotion | null, onDone: () => void) {
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [changes, setChanges] = useState<Partial<PromotionDraft>>({});
  // What is changed of the rules is told from how they were when the first one was opened.
  const [openedRules, setOpenedRules] = useState<PromotionRule[] | null>(null);
  const start = promotion && { ...promotion, rules: openedRules ?? promotion.rules };
  const { save, ...writes } = useSheetWrites({
    saving: useSavePromotion(companyId),
    deletion: useDeletePromotion(companyId),
    errorKey: promotionErrorKey,
    onDone,
  });
  return {
    ...writes,
    draft: { ...NEW_PROMOTION, ...start, ...changes } as PromotionDraft,
    keepRules: () => setOpenedRules(start?.rules ?? null),
    change: (more: Partial<PromotionDraft>) => setChanges((current) => ({ ...current, ...more })),
    save: () => save({ promotion: start, changes }),
  };
}
