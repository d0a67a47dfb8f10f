export { createBookingsModule } from './create-bookings-module';
export type { Visit, VisitProcedure, VisitStatus } from './schemas';
export { recentHistory, splitVisits } from './split-visits';
