import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { type CompanySettings, DEFAULT_COMPANY_SETTINGS } from '#/modules/finance';

/** The company's settings as far as they are known; screens never wait for them. */
export function useCompanySettings(companyId: string): CompanySettings {
  const { getLocalCompanySettingsUseCase, syncCompanySettingsUseCase } = useContainer();
  const { data } = useLocalFirst(
    ['company-settings', companyId],
    () => getLocalCompanySettingsUseCase.execute(companyId),
    () => syncCompanySettingsUseCase.execute(companyId),
  );
  return data ?? DEFAULT_COMPANY_SETTINGS;
}
