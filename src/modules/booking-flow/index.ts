export {
  addService,
  type BookingDraft,
  type BookingDraftItem,
  canAddService,
  currentDraft,
  durationOf,
  isComplete,
  reconcileTime,
  setDate,
  setEmployee,
  setTime,
  siblingsFor,
  startWith,
  withoutGone,
} from './booking-draft';
export type { BookingCompany, BookingResult, ServicePriceQuote, TimeSlot } from './booking-schemas';
export type { AppliedPromotion, CatalogService, ServiceCatalog } from './catalog-schemas';
export { createBookingFlowModule } from './create-booking-flow-module';
export { type EmployeeOption, employeesFor } from './employees-for';
export { BookingError, VisitActionError } from './errors';
export { idempotencyKeyOf } from './idempotency-key-of';
export { type ItemPricing, itemPricing, pricingEmployee, type TotalPricing, totalPricing } from './pricing';
