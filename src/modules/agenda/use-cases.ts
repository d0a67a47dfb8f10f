import type { RowPart } from '#/core/database/row-store';
import type { DateRange } from '#/core/sync/date-range';

import type { AgendaAccess } from './access/agenda-access';
import type { AgendaFilter } from './access/agenda-filter';
import { listsToRead } from './calendar/lists-to-read';
import type { AgendaOwner, AgendaWindow } from './records/agenda-windows';
import type { AgendaBooking, PricePreviewQuery } from './records/types';
import type { DeltaAgendaRepository } from './server/delta-agenda-repository';
import type { HttpAgendaBookingsRepository } from './server/http-agenda-bookings-repository';
import type { HttpScheduleRepository } from './server/http-schedule-repository';
import type { LocalAgendaFilterStorage } from './settings/local-agenda-filter-storage';
import type { DashboardView, LocalDashboardViewStorage } from './settings/local-dashboard-view-storage';

export class GetLocalAgendaBookingsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, window: AgendaWindow, part: RowPart) {
    return this.agenda.getLocalBookings(owner, window, part);
  }
}

export class SyncAgendaBookingsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, window: AgendaWindow, dates?: DateRange | null) {
    return this.agenda.syncBookings(owner, window, dates);
  }
}

export class GetAgendaBookingsSyncedAtUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, window: AgendaWindow) {
    return this.agenda.bookingsSyncedAt(owner, window);
  }
}

export class GetLocalClientBookingsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, clientId: string) {
    return this.agenda.getLocalClientBookings(owner, clientId);
  }
}

export class SyncClientBookingsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, clientId: string) {
    return this.agenda.syncClientBookings(owner, clientId);
  }
}

export class GetClientBookingsSyncedAtUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(owner: AgendaOwner, clientId: string) {
    return this.agenda.clientBookingsSyncedAt(owner, clientId);
  }
}

export class GetLocalAgendaDayOffsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string, window: AgendaWindow, part: RowPart) {
    return this.agenda.getLocalDayOffs(companyId, window, part);
  }
}

export class SyncAgendaDayOffsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string, window: AgendaWindow, dates?: DateRange | null) {
    return this.agenda.syncDayOffs(companyId, window, dates);
  }
}

export class GetAgendaDayOffsSyncedAtUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string, window: AgendaWindow) {
    return this.agenda.dayOffsSyncedAt(companyId, window);
  }
}

export class GetLocalCalendarListsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  /** Null as long as the device lacks one that the person may read. */
  execute(companyId: string, readable: AgendaAccess['context']) {
    return this.agenda.getLocalCalendarLists(companyId, listsToRead(readable));
  }
}

export class GetLocalAgendaArtistsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string) {
    return this.agenda.getLocalCalendarLists(companyId, ['employees']);
  }
}

export class SyncAgendaArtistsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string) {
    return this.agenda.syncCalendarLists(companyId, ['employees']);
  }
}

export class GetBookingDetailUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  execute(companyId: string, bookingId: string) {
    return this.bookings.getBookingDetail(companyId, bookingId);
  }
}

export class SetLocalBookingUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  execute(companyId: string, bookingId: string, taken: Partial<AgendaBooking>) {
    return this.agenda.setLocalBooking(companyId, bookingId, taken);
  }
}

export class GetBookingHistoryUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  execute(companyId: string, bookingId: string) {
    return this.bookings.getBookingHistory(companyId, bookingId);
  }
}

export class GetPricePreviewUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  execute(companyId: string, query: PricePreviewQuery) {
    return this.bookings.pricePreview(companyId, query);
  }
}

export class DeleteAbsenceUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  execute(companyId: string, id: string) {
    return this.schedule.deleteAbsence(companyId, id);
  }
}

export class DeleteWeeklyClosureUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  execute(companyId: string, id: string) {
    return this.schedule.deleteWeeklyClosure(companyId, id);
  }
}

export class DeleteHoursRangeUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  execute(companyId: string, id: string) {
    return this.schedule.deleteHoursRange(companyId, id);
  }
}

export class DeleteWorkOverrideUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  execute(companyId: string, id: string) {
    return this.schedule.deleteWorkOverride(companyId, id);
  }
}

export class SaveAgendaFilterUseCase {
  constructor(private readonly filters: LocalAgendaFilterStorage) {}

  execute(companyId: string, filter: AgendaFilter) {
    return this.filters.set(companyId, filter);
  }
}

export class GetDashboardViewUseCase {
  constructor(private readonly views: LocalDashboardViewStorage) {}

  execute() {
    return this.views.get().catch(() => null);
  }
}

export class SaveDashboardViewUseCase {
  constructor(private readonly views: LocalDashboardViewStorage) {}

  execute(view: DashboardView) {
    return this.views.set(view);
  }
}
