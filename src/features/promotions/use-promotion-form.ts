import { useState } from 'react';

import { NEW_PROMOTION, type Promotion, type PromotionDraft } from '#/modules/promotions';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { useDeletePromotion, useSavePromotion } from './data/use-promotion-writes';

export type PromotionFormState = ReturnType<typeof usePromotionForm>;

/** What is changed of a promotion, or typed of a new one (null), and how it is saved. */
export function usePromotionForm(companyId: string, promotion: Promotion | null, onDone: () => void) {
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [changes, setChanges] = useState<Partial<PromotionDraft>>({});
  const saving = useSavePromotion(companyId);
  const deletion = useDeletePromotion(companyId);
  const oneAtATime = useOneAtATime();
  // Closed meanwhile, the form is gone, and with it what follows here.
  const leave = { onSuccess: onDone };

  return {
    draft: { ...NEW_PROMOTION, ...promotion, ...changes } as PromotionDraft,
    change: (more: Partial<PromotionDraft>) => setChanges((current) => ({ ...current, ...more })),
    isBusy: saving.isPending || deletion.isPending,
    /** That of the last try. */
    error: saving.error ?? deletion.error,
    save: () =>
      void oneAtATime(async () => {
        deletion.reset();
        await saving.mutateAsync({ promotion, changes }, leave).catch(() => {});
      }),
    remove: () =>
      void oneAtATime(async () => {
        saving.reset();
        if (promotion) await deletion.mutateAsync(promotion.id, leave).catch(() => {});
      }),
  };
}
