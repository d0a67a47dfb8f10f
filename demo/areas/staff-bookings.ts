import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { hasFields } from '../../src/core/has-fields';
import { offerFreedTimes, settle, tellOfVisit, toBooking } from '../agenda';
import { listPrice, STAFF_STATUSES, toAgendaRow } from '../agenda-row';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { clientsOf } from '../clients';
import { Time } from '../fields';
import { applyPackages } from '../held-packages';
import { sendMessages } from '../message-templates';
import type { Booking, Company, Place } from '../records';
import { bookingsOn, doOverlap, minutesOf, offersFor } from '../schedule';
import { demand } from '../staff-rights';
import { obstacleTo } from '../workday';

const Service = z.object({
  employeeId: z.string(),
  serviceId: z.string(),
  startTime: Time,
  durationMinutes: z.number().int().positive(),
  description: z.string().nullable(),
  selectedPromotionRuleIds: z.array(z.string()),
});
const ServiceOnDay = Service.extend({ date: z.iso.date() });
const EditedBooking = ServiceOnDay.extend({ selectedClientPackageIds: z.array(z.string()) });
const NewVisit = ServiceOnDay.extend({ clientId: z.string() });
/** The client confirms and cancels. */
const StatusBody = z.object({ status: z.literal([0, 1, 2]) });
const Completion = z.object({
  finalPrice: z.number().min(0),
  description: z.string().nullable(),
  selectedEventTriggerIds: z.array(z.string()),
});

type BookingRequest = FastifyRequest<{ Params: { id: string } }>;

/** What the staff do with single bookings. */
export const addStaffBookings: Area = (api, world, sessions) => {
  function bookingOf(request: BookingRequest, right: string) {
    const { company, member } = sessions.staff(request);
    const booking = world.bookings.find(
      ({ id, companyId }) => id === request.params.id && companyId === company.id,
    );
    if (!booking) throw new ApiError(404, 'BOOKING_NOT_FOUND');
    demand(member, right, booking.employeeId);
    return { booking, company, member };
  }

  /** Staff may book outside of the hours, but nobody who is away or busy. */
  function placeOf(company: Company, asked: z.infer<typeof ServiceOnDay>, moved?: Booking): Place {
    const { date, employeeId, serviceId, startTime, durationMinutes } = asked;
    const [offer] = offersFor(company, { serviceId, employeeId });
    if (!offer) throw new ApiError(409, 'EMPLOYEE_SERVICE_MISMATCH');
    const place = { ...offer, startTime, durationMinutes };
    const isTaken = bookingsOn(world, company, date).some(
      (booking) => booking !== moved && booking.employeeId === employeeId && doOverlap(booking, place),
    );
    if (isTaken) throw new ApiError(409, 'BOOKING_OVERLAP');
    if (obstacleTo(company, { employeeId, date }, minutesOf(place)) === 'absence') {
      throw new ApiError(409, 'HOLIDAY_OVERLAP');
    }
    return place;
  }

  function book(
    company: Company,
    asked: z.infer<typeof ServiceOnDay>,
    visit: Pick<Booking, 'personId' | 'groupId'>,
  ) {
    const { date, description: note, selectedPromotionRuleIds } = asked;
    const place = placeOf(company, asked);
    const booking = { ...toBooking(company, place, { ...visit, date }, selectedPromotionRuleIds), note };
    applyPackages(booking, world);
    world.bookings.push(booking);
    const { id, bookingGroupId, employeeId, endTime } = toAgendaRow(booking, world);
    return { id, bookingGroupId, employeeId, date, endTime };
  }

  api.post('/api/admin/bookings/groups', async (request) => {
    const { company, member } = sessions.staff(request);
    const { clientId, ...asked } = NewVisit.parse(request.body);
    demand(member, 'bookings.create', asked.employeeId);
    if (!clientsOf(company, world).some((client) => client.clientId === clientId))
      throw new ApiError(404, 'CLIENT_NOT_FOUND');
    const created = book(company, asked, { personId: clientId, groupId: randomUUID() });
    tellOfVisit(world, world.bookings.slice(-1), { type: 'BookingCreated' });
    return created;
  });

  api.post('/api/admin/bookings/groups/:id/events', async (request: BookingRequest) => {
    const { company, member } = sessions.staff(request);
    const asked = Service.parse(request.body);
    demand(member, 'bookings.create', asked.employeeId);
    const visit = world.bookings.find(
      ({ groupId, companyId }) => groupId === request.params.id && companyId === company.id,
    );
    if (!visit) throw new ApiError(404, 'BOOKING_NOT_FOUND');
    return book(company, { ...asked, date: visit.date }, visit);
  });

  api.get('/api/admin/bookings/:id', async (request: BookingRequest) => {
    const { booking } = bookingOf(request, 'bookings.read');
    const visit = world.bookings.filter(({ groupId }) => groupId === booking.groupId);
    return {
      ...toAgendaRow(booking, world),
      catalogPrice: listPrice(booking),
      durationMinutes: booking.durationMinutes,
      siblings: visit.filter((other) => other !== booking).map((other) => toAgendaRow(other, world)),
      appliedPromotions: booking.promotions.map(({ id, name, delta }) => ({
        promotionRuleId: id,
        promotionName: name,
        appliedDelta: delta,
      })),
      appliedClientPackages: booking.packages.map(({ id, name, delta }) => ({
        clientPackageId: id,
        clientPackageName: name,
        appliedDelta: delta,
      })),
    };
  });

  api.get('/api/admin/bookings/:id/history', async (request: BookingRequest) => {
    const { booking, member } = bookingOf(request, 'bookings.read');
    demand(member, 'booking-history.read');
    return world.bookingHistory.filter(({ bookingId }) => bookingId === booking.id).reverse();
  });

  api.put('/api/admin/bookings/:id/status', async (request: BookingRequest) => {
    const { booking } = bookingOf(request, 'bookings.update');
    const { status } = StatusBody.parse(request.body);
    if (booking.status === 'cancelled') throw new ApiError(409, 'BOOKING_CANCELLED');
    booking.status = STAFF_STATUSES[status]!;
    return { id: booking.id, status };
  });

  api.put('/api/admin/bookings/:id/complete', async (request: BookingRequest, reply) => {
    const { booking } = bookingOf(request, 'bookings.update');
    const { finalPrice, description: note, selectedEventTriggerIds } = Completion.parse(request.body);
    if (booking.status === 'cancelled') throw new ApiError(409, 'BOOKING_CANCELLED');
    Object.assign(booking, { status: 'completed', finalPrice, note });
    sendMessages(world, booking, selectedEventTriggerIds);
    return reply.code(204).send();
  });

  api.put('/api/admin/bookings/:id', async (request: BookingRequest, reply) => {
    const { booking, company, member } = bookingOf(request, 'bookings.update');
    const asked = EditedBooking.parse(request.body);
    demand(member, 'bookings.update', asked.employeeId);
    if (!['pending', 'confirmed'].includes(booking.status)) throw new ApiError(409, 'BOOKING_OVER');
    const former = { ...booking };
    const place = placeOf(company, asked, booking);
    const isSame = place.serviceId === booking.serviceId && place.employeeId === booking.employeeId;
    if (isSame) place.price = listPrice(booking);
    const { date, description: note, selectedPromotionRuleIds } = asked;
    const moved = toBooking(company, place, { ...booking, date }, selectedPromotionRuleIds);
    Object.assign(booking, moved, { id: booking.id, status: booking.status, note });
    applyPackages(booking, world, asked.selectedClientPackageIds);
    if (keepsPrice(former, asked)) {
      const { price, promotions, packages } = former;
      Object.assign(booking, { price, promotions, packages });
    }
    offerFreedTimes(world, company, [former]);
    return reply.code(204).send();
  });

  api.delete('/api/admin/bookings/:id', async (request: BookingRequest, reply) => {
    const { booking, company } = bookingOf(request, 'bookings.delete');
    world.bookings.splice(world.bookings.indexOf(booking), 1);
    if (!world.bookings.some(({ groupId }) => groupId === booking.groupId)) {
      settle(world, { bookingGroupId: booking.groupId }, 'cancelled');
    }
    offerFreedTimes(world, company, [booking]);
    return reply.code(204).send();
  });
};

/** Also when its promotions or packages have ended since. */
function keepsPrice(booking: Booking, asked: z.infer<typeof EditedBooking>): boolean {
  const { serviceId, employeeId, date, startTime, promotions, packages } = booking;
  return hasFields(asked, {
    serviceId,
    employeeId,
    date,
    startTime,
    selectedPromotionRuleIds: promotions.map(({ id }) => id),
    selectedClientPackageIds: packages.map(({ id }) => id),
  });
}
