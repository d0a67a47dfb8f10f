export { companyLanguages, type CompanySettings, DEFAULT_COMPANY_SETTINGS } from './company-settings';
export { createFinanceModule } from './create-finance-module';
export { type FinanceProjection, projection } from './earnings-projection';
export { monthOf, weekOf } from './finance-periods';
export { comparisonBars, goalProgress, paymentMix, pctChange, topDebts } from './finance-rules';
export {
  EarningsSummaryDtoSchema as ArtistEarningsDtoSchema,
  type CashBreakdown,
  CLIENT_PAYMENT_METHODS,
  type EarningsSummary,
  type PartyBalance,
  PartyBalanceDetailDtoSchema as ArtistBalanceDtoSchema,
  type RecentActivity,
  type RegisterDay,
  CashRegisterStatusDtoSchema as RegisterDayDtoSchema,
} from './finance-schemas';
export { type BusinessFinance, type MyFinance, NO_BUSINESS_FINANCE } from './finance-snapshots';
export { LEDGER_COLLECTION } from './ledger-collection';
export { PARTY_TYPE } from './party-type';
