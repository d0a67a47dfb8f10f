import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { type CompanySettings, DEFAULT_COMPANY_SETTINGS } from '#/modules/finance';

import { companySettingsKey } from './settings-keys';

/** The company's settings as far as they are known; screens never wait for them. */
export function useCompanySettings(companyId: string): CompanySettings {
  return useCompanySettingsRead(companyId).settings;
}

/** Also tells how far they are read. */
export function useCompanySettingsRead(companyId: string) {
  const { getLocalCompanySettingsUseCase, syncCompanySettingsUseCase } = useContainer();
  const read = useLocalFirst(
    companySettingsKey(companyId),
    () => getLocalCompanySettingsUseCase.execute(companyId),
    () => syncCompanySettingsUseCase.execute(companyId),
  );
  return { ...read, settings: read.data ?? DEFAULT_COMPANY_SETTINGS };
}
