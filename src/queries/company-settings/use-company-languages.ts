import { companyLanguages } from '#/modules/finance';

import { useCompanySettingsRead } from './use-company-settings';

/** What the company writes its texts in (`base`), and all of its languages with that one first. */
export function useCompanyLanguages(companyId: string) {
  const { settings, isPending } = useCompanySettingsRead(companyId);
  const { base, all } = companyLanguages(settings);
  return { base, all, isMulti: all.length > 1, isPending };
}
