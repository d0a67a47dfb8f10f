export { createBookingsModule } from './create-bookings-module';
export type { Visit, VisitProcedure, VisitStatus } from './schemas';
export { isToCome, recentHistory, splitVisits } from './split-visits';
