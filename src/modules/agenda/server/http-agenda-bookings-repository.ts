import { apiPath } from '#/core/http/api-path';
import { conflictAs, type Conflicts } from '#/core/http/conflict-as';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { readList } from '#/core/sync/read-list';
import { rowSchema } from '#/core/sync/row-schema';
import { ScheduleConflictError, ServiceNotOfferedError } from '#/modules/agenda/errors';
import {
  BookingDetailDtoSchema,
  BookingHistoryEntryDtoSchema,
  BookingStatusResultDtoSchema,
  ClientSearchResultDtoSchema,
  CreatedBookingDtoSchema,
  CreatedClientDtoSchema,
  ServicePricePreviewDtoSchema,
  STAFF_STATUS_CODE,
} from '#/modules/agenda/records/booking-schemas';
import type {
  AgendaClient,
  BookingChanges,
  BookingDetail,
  BookingStatus,
  CreatedBooking,
  HistoryEntry,
  NewBookingInput,
  PricePreview,
  PricePreviewQuery,
} from '#/modules/agenda/records/types';

const HISTORY = rowSchema(BookingHistoryEntryDtoSchema, ({ id }) => id);
const CLIENTS = rowSchema(ClientSearchResultDtoSchema, ({ id }) => id);

const CONFLICTS: Conflicts = {
  BOOKING_OVERLAP: (options) => new ScheduleConflictError('booking', options),
  HOLIDAY_OVERLAP: (options) => new ScheduleConflictError('absence', options),
  EMPLOYEE_SERVICE_MISMATCH: (options) => new ServiceNotOfferedError('', options),
};

/** What the staff do with single bookings. */
export class HttpAgendaBookingsRepository {
  constructor(private readonly http: Pick<StaffHttpClient, 'get' | 'post' | 'put' | 'delete'>) {}

  async getBookingDetail(companyId: string, bookingId: string): Promise<BookingDetail> {
    const answer = await this.http.get(apiPath`/api/admin/bookings/${bookingId}`, { companyId });
    return BookingDetailDtoSchema.parse(answer);
  }

  async getBookingHistory(companyId: string, bookingId: string): Promise<HistoryEntry[]> {
    const answer = await this.http.get(apiPath`/api/admin/bookings/${bookingId}/history`, { companyId });
    return readList('booking history', HISTORY, answer);
  }

  async updateBookingStatus(
    companyId: string,
    bookingId: string,
    status: keyof typeof STAFF_STATUS_CODE,
  ): Promise<BookingStatus> {
    const path = apiPath`/api/admin/bookings/${bookingId}/status`;
    const answer = await this.http.put(path, { status: STAFF_STATUS_CODE[status] }, { companyId });
    return BookingStatusResultDtoSchema.parse(answer).status;
  }

  async deleteBooking(companyId: string, bookingId: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/bookings/${bookingId}`, { companyId }));
  }

  async searchClients(companyId: string, text: string): Promise<AgendaClient[]> {
    const answer = await this.http.get('/api/admin/clients/search', { companyId, params: { q: text } });
    const found = readList('found clients', CLIENTS, answer);
    return found.flatMap(({ name, ...client }) => (name ? { ...client, name } : []));
  }

  async createClient(companyId: string, name: string, phone: string | null): Promise<AgendaClient> {
    const answer = await this.http.post('/api/admin/clients/walk-in', { name, phone }, { companyId });
    return CreatedClientDtoSchema.parse(answer);
  }

  async pricePreview(
    companyId: string,
    { serviceId, employeeId, date, startTime: time }: PricePreviewQuery,
  ): Promise<PricePreview> {
    const params = { companyId, date, time, employeeId };
    const answer = await this.http.get(apiPath`/api/services/${serviceId}/price`, { companyId, params });
    return ServicePricePreviewDtoSchema.parse(answer);
  }

  createVisit(companyId: string, booking: NewBookingInput): Promise<CreatedBooking> {
    return this.create(companyId, '/api/admin/bookings/groups', booking);
  }

  addToVisit(
    companyId: string,
    bookingGroupId: string,
    booking: Omit<NewBookingInput, 'clientId' | 'date'>,
  ): Promise<CreatedBooking> {
    return this.create(companyId, apiPath`/api/admin/bookings/groups/${bookingGroupId}/events`, booking);
  }

  async updateBooking(
    companyId: string,
    bookingId: string,
    changes: BookingChanges,
    { promotionRuleIds, clientPackageIds }: Pick<BookingDetail, 'promotionRuleIds' | 'clientPackageIds'>,
  ): Promise<void> {
    const body = {
      ...changes,
      selectedPromotionRuleIds: promotionRuleIds,
      selectedClientPackageIds: clientPackageIds,
    };
    const path = apiPath`/api/admin/bookings/${bookingId}`;
    await conflictAs(CONFLICTS, this.http.put(path, body, { companyId }));
  }

  private async create(
    companyId: string,
    path: string,
    { promotionRuleIds, ...booking }: Pick<NewBookingInput, 'promotionRuleIds'>,
  ): Promise<CreatedBooking> {
    const body = { ...booking, selectedPromotionRuleIds: promotionRuleIds };
    return CreatedBookingDtoSchema.parse(
      await conflictAs(CONFLICTS, this.http.post(path, body, { companyId })),
    );
  }
}
