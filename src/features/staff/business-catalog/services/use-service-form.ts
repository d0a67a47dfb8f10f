import { useState } from 'react';

import type { PickedPhoto } from '#/core/photos/pick-photos';
import { useSaveService } from '#/features/staff/business-catalog/use-service-writes';
import {
  isValid,
  type MyBusinessCatalog,
  type MyService,
  parsePrice,
  type ServiceDraft,
  validateDraft,
} from '#/modules/business-catalog';

interface Typed extends Partial<Omit<ServiceDraft, 'price'>> {
  priceText?: string;
}

export type ServiceStart = Partial<Pick<ServiceDraft, 'categoryId' | 'durationMinutes'>>;

/** What was typed of a service. The rest follows the server, where others may change it meanwhile. */
export function useServiceForm(
  companyId: string,
  { categories }: MyBusinessCatalog,
  service: MyService | undefined,
  { categoryId, durationMinutes = 30 }: ServiceStart,
) {
  const [typed, setTyped] = useState<Typed>({});
  const [photo, setPhoto] = useState<PickedPhoto | null>(null);
  const [isTried, setTried] = useState(false);
  const saving = useSaveService(companyId);

  const [onlyCategory, ...others] = categories;
  const suggested =
    categories.find(({ id }) => id === categoryId) ?? (others.length ? undefined : onlyCategory);
  const start = service ?? {
    name: '',
    categoryId: suggested?.id ?? '',
    durationMinutes,
    description: '',
  };
  const { priceText, ...fields } = typed;
  const changes: Partial<ServiceDraft> = {
    ...fields,
    ...(priceText !== undefined && { price: parsePrice(priceText) ?? NaN }),
  };
  const draft = { ...start, ...changes };
  const errors = validateDraft(draft);

  return {
    draft,
    priceText: priceText ?? (service ? String(service.price) : ''),
    photo,
    errors: isTried ? errors : {},
    isSaving: saving.isPending,
    change: (values: Typed) => setTyped((current) => ({ ...current, ...values })),
    setPhoto,
    /** Tells whether it is saved: while something is missing, it isn't sent. */
    save: async (): Promise<boolean> => {
      setTried(true);
      if (!isValid(errors)) return false;
      await saving.mutateAsync({ id: service?.id, draft: service ? changes : draft, photo });
      return true;
    },
  };
}
