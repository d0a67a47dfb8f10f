export type { CompanyOperations } from './company-operations';
export { createCompanyOperationsModule } from './create-company-operations-module';
export {
  LAST_HOUR,
  operationsChanges,
  type OperationsProblem,
  PLATFORM_LANGUAGES,
  setMultiLanguage,
  toggleLanguage,
  validateOperations,
  WAITLIST_INTERVAL,
  withReminderHour,
} from './operations-rules';
