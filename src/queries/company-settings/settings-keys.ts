export function companySettingsKey(companyId: string): string[] {
  return ['company-settings', companyId];
}

export function companyLocationKey(companyId: string): string[] {
  return ['company-location', companyId];
}

export function companyOperationsKey(companyId: string): string[] {
  return ['company-operations', companyId];
}

export function companyPrivacyKey(companyId: string): string[] {
  return ['company-privacy', companyId];
}
