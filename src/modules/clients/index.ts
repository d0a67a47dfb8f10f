export {
  type ClientSection,
  clientSections,
  matchesClient,
  prepareSections,
  sortClients,
} from './client-rules/client-sections';
export {
  CLIENT_LANGUAGES,
  cleanClientName,
  type ClientEdits,
  displayPhone,
  searchedClient,
} from './client-rules/client-texts';
export { type ClientsAccess, clientsAccess } from './clients-access';
export { createClientsModule } from './create-clients-module';
export {
  ClientWithoutPhoneError,
  InvalidClientError,
  InvalidPackageAssignmentError,
  InvalidPackageTemplateError,
  InvalidWaitlistError,
  WaitlistOfferRejectedError,
} from './errors';
export { packageAssignment, periodEnd } from './packages/package-assignment';
export {
  clientsWithActivePackage,
  packagesOf,
  type PackageState,
  packageState,
  packageUsage,
} from './packages/package-state';
export {
  assignableTemplates,
  editPackageTemplate,
  PACKAGE_NAME_MAX,
  type PackageTemplateEdits,
  sortTemplates,
} from './packages/package-templates';
export { packagesToTick } from './packages/packages-to-tick';
export type { PackageTemplateSave } from './packages/save-package-template-use-case';
export type { CompanyClient, PendingCharge } from './records/client-schemas';
export { CLIENTS_COLLECTIONS } from './records/clients-collections';
export { type ClientPackage, PACKAGE_DURATIONS, type PackageTemplate } from './records/package-schemas';
export type {
  StaffWaitlistEntry,
  StaffWaitlistInput,
  StaffWaitlistOffer,
  WaitlistSlotOffer,
} from './records/waitlist-schemas';
export { useClientsAccess } from './use-clients-access';
export {
  type ClientVisit,
  clientVisits,
  type ClientVisitStats,
  clientStats,
  filterHistory,
  HISTORY_FILTERS,
  type HistoryFilter,
  splitVisits,
  visitsByMonth,
} from './visits/client-visits';
export { clientDebt, clientsWithDebt, pendingOf } from './visits/debts';
export {
  canOfferTo,
  canRemoveEntry,
  initialOfferArtist,
  type ServiceArtist,
  serviceArtists,
  waitlistServices,
} from './waitlist/waitlist-choices';
export { waitlistInput } from './waitlist/waitlist-input';
export {
  activeQueue,
  clientQueue,
  isActive,
  WAITLIST_HISTORY_DAYS,
  waitlistHistory,
  type WaitlistHistoryMonth,
  type WaitlistQueuePlace,
} from './waitlist/waitlist-queue';
