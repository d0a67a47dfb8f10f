import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';

import type { BookingRequestItem, FixedSibling } from './booking-draft';
import {
  type BookingCompany,
  BookingCompanyDtoSchema,
  type BookingResult,
  type DayAvailability,
  MonthAvailabilityDtoSchema,
  MultiBookingResultDtoSchema,
  ServicePriceDtoSchema,
  type ServicePriceQuote,
  SingleBookingResultDtoSchema,
  type TimeSlot,
  TimeSlotsDtoSchema,
} from './booking-schemas';
import { BookingError, VisitActionError } from './errors';

/** One service and who does it; null for anyone. */
type ServiceChoice = Pick<BookingRequestItem, 'serviceId' | 'employeeId'>;

export class HttpBookingFlowRepository {
  constructor(private readonly http: Pick<HttpClient, 'get' | 'post'>) {}

  async getCompany(slug: string): Promise<BookingCompany> {
    return BookingCompanyDtoSchema.parse(await this.http.get(apiPath`/api/companies/${slug}`));
  }

  /** `month` counts from 1. */
  async getMonthAvailability(
    companyId: string,
    items: readonly ServiceChoice[],
    year: number,
    month: number,
  ): Promise<DayAvailability[]> {
    const [item] = items;
    const answer =
      items.length === 1
        ? await this.http.get('/api/availability/month', { params: { companyId, ...item, year, month } })
        : await this.http.post(
            '/api/availability/multi-service/month',
            { companyId, items, year, month },
            { reads: true },
          );
    return MonthAvailabilityDtoSchema.parse(answer);
  }

  /** `fixedSiblings` is null for a visit of this one service. */
  async getDaySlots(
    companyId: string,
    serviceId: string,
    employeeId: string | null,
    date: string,
    fixedSiblings: readonly FixedSibling[] | null,
  ): Promise<TimeSlot[]> {
    const asked = { companyId, serviceId, employeeId, date };
    const answer = fixedSiblings
      ? await this.http.post(
          '/api/availability/multi-service/item-day',
          { ...asked, fixedSiblings },
          { reads: true },
        )
      : await this.http.get('/api/availability/day', { params: asked });
    return TimeSlotsDtoSchema.parse(answer);
  }

  async getServicePrice(
    companyId: string,
    serviceId: string,
    employeeId: string | null,
    date: string,
    time: string,
  ): Promise<ServicePriceQuote> {
    const params = { companyId, date, time, employeeId };
    return ServicePriceDtoSchema.parse(
      await this.http.get(apiPath`/api/services/${serviceId}/price`, { params }),
    );
  }

  /** The server books once for each key, however often it is sent. */
  async createBooking(
    companyId: string,
    date: string,
    items: readonly BookingRequestItem[],
    idempotencyKey: string,
  ): Promise<BookingResult> {
    const options = { headers: { 'Idempotency-Key': idempotencyKey } };
    const [item] = items;
    try {
      if (item && items.length === 1) {
        const { startTime: time, ...choice } = item;
        const answer = await this.http.post('/api/bookings', { companyId, ...choice, date, time }, options);
        return { bookingGroupId: null, items: [SingleBookingResultDtoSchema.parse(answer)] };
      }
      const answer = await this.http.post('/api/bookings/multi-service', { companyId, items, date }, options);
      const { bookingGroupId, bookings } = MultiBookingResultDtoSchema.parse(answer);
      return { bookingGroupId, items: bookings };
    } catch (error) {
      throw refusalOr(error, BookingError);
    }
  }

  /** A visit is named by its booking group. */
  async confirmVisit(visitId: string): Promise<void> {
    await this.actOnVisit(apiPath`/api/bookings/${visitId}/confirm`);
  }

  async cancelVisit(visitId: string): Promise<void> {
    await this.actOnVisit(apiPath`/api/bookings/${visitId}/cancel`);
  }

  private async actOnVisit(path: string): Promise<void> {
    try {
      await this.http.post(path);
    } catch (error) {
      throw refusalOr(error, VisitActionError);
    }
  }
}

function refusalOr(
  error: unknown,
  Refusal: new (code: string | null, options: ErrorOptions) => Error,
): unknown {
  return error instanceof HttpError && error.status === 409
    ? new Refusal(error.code, { cause: error })
    : error;
}
