import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { type CompanySettings, DEFAULT_COMPANY_SETTINGS } from '#/modules/finance';

import { companySettingsKey } from './settings-keys';

/** The company's settings as far as they are known; screens never wait for them. */
export function useCompanySettings(companyId: string): CompanySettings {
  return useCompanySettingsRead(companyId).settings;
}

/** Also tells whether they are still being found out. */
export function useCompanySettingsRead(companyId: string): { settings: CompanySettings; isPending: boolean } {
  const { getLocalCompanySettingsUseCase, syncCompanySettingsUseCase } = useContainer();
  const { data, isPending } = useLocalFirst(
    companySettingsKey(companyId),
    () => getLocalCompanySettingsUseCase.execute(companyId),
    () => syncCompanySettingsUseCase.execute(companyId),
  );
  return { settings: data ?? DEFAULT_COMPANY_SETTINGS, isPending };
}
