export { useAccountsStore } from './accounts-store';
export {
  type BusinessModuleFlags,
  businessModules,
  canOpenBusinessScreen,
  companyHomeRoute,
  hasShowcase,
} from './business-modules';
export { canOpenCashScreen, cashAccess, type CashAccessFlags } from './cash-access';
export { companyClock } from './company-clock';
export { createAccountsModule } from './create-accounts-module';
export {
  actingSession,
  agendaScope,
  can,
  canPublishIn,
  hasFullService,
  moduleOn,
  postActions,
  publishesAsArtist,
} from './permission-model';
export {
  type ActiveAccount,
  type CompanyAccount,
  type CompanySession,
  ModuleCode,
  Permission,
  PERSONAL_ACCOUNT,
} from './types';
export { useActingCompanySession } from './use-acting-company-session';
export { useActiveAccountView } from './use-active-account-view';
export { useBusinessModules } from './use-business-modules';
export { useCompanyClock } from './use-company-clock';
