import type { Infrastructure } from '#/core/infrastructure';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { CreateAgendaBookingUseCase } from './booking-rules/create-agenda-booking-use-case';
import { CreateClientUseCase } from './booking-rules/create-client-use-case';
import { DeleteBookingUseCase } from './booking-rules/delete-booking-use-case';
import { SearchClientsUseCase } from './booking-rules/search-clients-use-case';
import { UpdateAgendaBookingUseCase } from './booking-rules/update-agenda-booking-use-case';
import { UpdateBookingStatusUseCase } from './booking-rules/update-booking-status-use-case';
import { SyncCalendarListsUseCase } from './calendar/sync-calendar-lists-use-case';
import { SaveAbsenceUseCase } from './schedule-rules/save-absence-use-case';
import { SaveBusinessHoursUseCase } from './schedule-rules/save-business-hours-use-case';
import { SaveHoursRangeUseCase } from './schedule-rules/save-hours-range-use-case';
import { SaveWeeklyClosureUseCase } from './schedule-rules/save-weekly-closure-use-case';
import { SaveWorkOverrideUseCase } from './schedule-rules/save-work-override-use-case';
import { DeltaAgendaRepository } from './server/delta-agenda-repository';
import { HttpAgendaBookingsRepository } from './server/http-agenda-bookings-repository';
import { HttpScheduleRepository } from './server/http-schedule-repository';
import { GetAgendaFilterUseCase } from './settings/get-agenda-filter-use-case';
import { LocalAgendaFilterStorage } from './settings/local-agenda-filter-storage';
import { LocalDashboardViewStorage } from './settings/local-dashboard-view-storage';
import {
  DeleteAbsenceUseCase,
  DeleteHoursRangeUseCase,
  DeleteWeeklyClosureUseCase,
  DeleteWorkOverrideUseCase,
  GetAgendaBookingsSyncedAtUseCase,
  GetAgendaDayOffsSyncedAtUseCase,
  GetBookingDetailUseCase,
  GetBookingHistoryUseCase,
  GetClientBookingsSyncedAtUseCase,
  GetDashboardViewUseCase,
  GetLocalAgendaArtistsUseCase,
  GetLocalAgendaBookingsUseCase,
  GetLocalAgendaDayOffsUseCase,
  GetLocalCalendarListsUseCase,
  GetLocalClientBookingsUseCase,
  GetPricePreviewUseCase,
  SaveAgendaFilterUseCase,
  SaveDashboardViewUseCase,
  SetLocalBookingUseCase,
  SyncAgendaArtistsUseCase,
  SyncAgendaBookingsUseCase,
  SyncAgendaDayOffsUseCase,
  SyncClientBookingsUseCase,
} from './use-cases';

export function createAgendaModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const agenda = new DeltaAgendaRepository(staffHttpClient, rowStore);
  const bookings = new HttpAgendaBookingsRepository(staffHttpClient);
  const schedule = new HttpScheduleRepository(staffHttpClient);
  const filters = new LocalAgendaFilterStorage(new AsyncStorageLocalStorage());
  const dashboardViews = new LocalDashboardViewStorage(new AsyncStorageLocalStorage());
  return {
    getLocalAgendaBookingsUseCase: new GetLocalAgendaBookingsUseCase(agenda),
    syncAgendaBookingsUseCase: new SyncAgendaBookingsUseCase(agenda),
    getAgendaBookingsSyncedAtUseCase: new GetAgendaBookingsSyncedAtUseCase(agenda),
    getLocalClientBookingsUseCase: new GetLocalClientBookingsUseCase(agenda),
    syncClientBookingsUseCase: new SyncClientBookingsUseCase(agenda),
    getClientBookingsSyncedAtUseCase: new GetClientBookingsSyncedAtUseCase(agenda),
    getLocalAgendaDayOffsUseCase: new GetLocalAgendaDayOffsUseCase(agenda),
    syncAgendaDayOffsUseCase: new SyncAgendaDayOffsUseCase(agenda),
    getAgendaDayOffsSyncedAtUseCase: new GetAgendaDayOffsSyncedAtUseCase(agenda),
    getLocalCalendarListsUseCase: new GetLocalCalendarListsUseCase(agenda),
    syncCalendarListsUseCase: new SyncCalendarListsUseCase(agenda),
    getLocalAgendaArtistsUseCase: new GetLocalAgendaArtistsUseCase(agenda),
    syncAgendaArtistsUseCase: new SyncAgendaArtistsUseCase(agenda),
    getBookingDetailUseCase: new GetBookingDetailUseCase(bookings),
    getBookingHistoryUseCase: new GetBookingHistoryUseCase(bookings),
    updateBookingStatusUseCase: new UpdateBookingStatusUseCase(bookings, agenda),
    setLocalBookingUseCase: new SetLocalBookingUseCase(agenda),
    deleteBookingUseCase: new DeleteBookingUseCase(bookings),
    saveAbsenceUseCase: new SaveAbsenceUseCase(schedule),
    deleteAbsenceUseCase: new DeleteAbsenceUseCase(schedule),
    saveWeeklyClosureUseCase: new SaveWeeklyClosureUseCase(schedule),
    deleteWeeklyClosureUseCase: new DeleteWeeklyClosureUseCase(schedule),
    saveBusinessHoursUseCase: new SaveBusinessHoursUseCase(schedule),
    saveHoursRangeUseCase: new SaveHoursRangeUseCase(schedule),
    deleteHoursRangeUseCase: new DeleteHoursRangeUseCase(schedule),
    saveWorkOverrideUseCase: new SaveWorkOverrideUseCase(schedule),
    deleteWorkOverrideUseCase: new DeleteWorkOverrideUseCase(schedule),
    getAgendaFilterUseCase: new GetAgendaFilterUseCase(filters),
    saveAgendaFilterUseCase: new SaveAgendaFilterUseCase(filters),
    getDashboardViewUseCase: new GetDashboardViewUseCase(dashboardViews),
    saveDashboardViewUseCase: new SaveDashboardViewUseCase(dashboardViews),
    searchClientsUseCase: new SearchClientsUseCase(bookings),
    createClientUseCase: new CreateClientUseCase(bookings),
    getPricePreviewUseCase: new GetPricePreviewUseCase(bookings),
    createAgendaBookingUseCase: new CreateAgendaBookingUseCase(bookings),
    updateAgendaBookingUseCase: new UpdateAgendaBookingUseCase(bookings),
  };
}
