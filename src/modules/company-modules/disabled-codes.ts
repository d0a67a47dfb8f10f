import type { CompanyModule } from './schemas';

export function disabledCodes(modules: readonly CompanyModule[]): string[] {
  return modules
    .filter(({ enabled }) => !enabled)
    .map(({ code }) => code)
    .sort();
}
