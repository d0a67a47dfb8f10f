/*
 * Registers the routes by which a company's staff list, add, change and deactivate its artists and
 * set their services, commissions and photo. An artist is an entry in company.employees; access is
 * a separate entry in company.staff that points to the artist by employeeId and to a person by
 * personId. pick checks the right and finds the artist for the routes on one artist, except the
 * photo's. save writes the form for new and existing artists alike, and describe joins the records
 * into the answer.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { MyArtist } from '../../src/modules/business-catalog';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { firstCommission } from '../commissions';
import { todayAt } from '../companies';
import { personWith, phoneOf } from '../people';
import { photoIn } from '../photo-in';
import type { Company, Employee, Person, StaffMember } from '../records';
import { ARTIST_RIGHTS } from '../roles';
import { offers } from '../salons';
import { demand, demandAny } from '../staff-rights';

const ARTISTS = '/api/admin/my-business/artists';

const Draft = z.object({
  name: z.string().trim().min(1).max(150),
  email: z.email(),
  phone: z.string().nullable(),
  serviceIds: z.array(z.string()),
});
/**
 * Null in an override means the company's own price or duration; a null commissionValue leaves the
 * service without a commission.
 */
const Assignments = z.object({
  assignments: z.array(
    z.object({
      serviceId: z.string(),
      priceOverride: z.number().min(0).nullable(),
      durationOverrideMinutes: z.int().min(1).max(1440).nullable(),
      commissionValue: z.number().min(0).nullable(),
      commissionType: z.literal([0, 1]),
    }),
  ),
});

type ArtistRequest = FastifyRequest<{ Params: { id: string } }>;

/** Who works for a company, with terms of their own. */
export const addArtists: Area = (api, world, sessions) => {
  // Both are undefined for an artist without a staff entry, which describe and save take to mean
  // no access.
  function accessOf({ staff }: Company, artist: Employee): { member?: StaffMember; person?: Person } {
    const member = staff.find(({ employeeId }) => employeeId === artist.id);
    return { member, person: world.people.find(({ id }) => id === member?.personId) };
  }

  function describe(company: Company, artist: Employee): MyArtist {
    const { member, person } = accessOf(company, artist);
    // Undefined without a person, so that the status below falls back to 'no_access'. Being
    // inactive outranks both: an inactive artist with a pending invitation is 'inactive', not
    // 'invited'.
    const hasAccess = person && (member?.isInvited ? 'invited' : 'active');
    return {
      id: artist.id,
      name: artist.name,
      email: person?.email ?? null,
      phone: person ? phoneOf(member, person) : null,
      photoBlobId: artist.photoBlobId,
      isActive: artist.isActive,
      status: artist.isActive ? (hasAccess ?? 'no_access') : 'inactive',
      serviceIds: artist.services.map(({ serviceId }) => serviceId),
      upcomingBookings: world.bookings.filter(
        ({ companyId, employeeId, date, status }) =>
          companyId === company.id &&
          employeeId === artist.id &&
          date >= todayAt(company) &&
          status !== 'cancelled',
      ).length,
      roleId: member?.roleId ?? null,
    };
  }

  function pick(request: ArtistRequest, right: string) {
    const { company, member } = sessions.staff(request);
    demand(member, right);
    const artist = company.employees.find(({ id }) => id === request.params.id);
    if (!artist) throw new ApiError(404, 'ARTIST_NOT_FOUND');
    return { company, artist, sender: member };
  }

  /** Gives the artist what the form holds, and access to the company under the address. */
  function save(company: Company, artist: Employee, draft: z.output<typeof Draft>): MyArtist {
    const email = draft.email.toLowerCase();
    const { member, person } = accessOf(company, artist);
    // An unchanged email skips the whole block and leaves the staff entry as it is. Another one is
    // accepted only while the artist has no access or is still marked as invited. These refusals
    // come before the first change, so they leave company.staff untouched.
    if (person?.email !== email) {
      if (person && !member?.isInvited) throw new ApiError(409, 'ARTIST_EMAIL_LOCKED');
      const holder = company.staff.find(({ personId }) =>
        world.people.some(({ id, email: taken }) => id === personId && taken === email),
      );
      // Whoever owns the company may also work there.
      const isOwnerToo = holder?.isOwner && holder.employeeId === null;
      // Within a company an address belongs to one staff entry. The exception is an owner not yet
      // linked to an artist: that entry gets this artist's id below and keeps its own rights and
      // role.
      if (holder && !isOwnerToo) {
        const isInactive = company.employees.some(
          ({ id, isActive }) => id === holder.employeeId && !isActive,
        );
        throw new ApiError(409, isInactive ? 'EMAIL_INACTIVE' : 'EMAIL_TAKEN');
      }
      // Drops the invitation made out to the earlier address. For an artist without access member
      // is undefined, and nothing is dropped.
      company.staff = company.staff.filter((other) => other !== member);
      if (holder) {
        holder.employeeId = artist.id;
      } else {
        const { id: personId } = personWith(email, world.people, `was invited by ${company.name}`);
        company.staff.push({
          personId,
          employeeId: artist.id,
          squad: [],
          isOwner: false,
          rights: ARTIST_RIGHTS,
          roleId: 'artista',
          isInvited: true,
        });
      }
    }
    // By now an entry with this artist's id exists: either the email matched it, or the block
    // above has linked or pushed one. The phone is kept there, per company, not on the person.
    accessOf(company, artist).member!.phone = draft.phone;
    artist.name = draft.name;
    // Services that stay keep the artist's own terms, commission included. If the artist has a and
    // b and the form holds b and c, then b is kept, c is added with a first commission and a goes.
    const kept = artist.services.filter(({ serviceId }) => draft.serviceIds.includes(serviceId));
    const added = draft.serviceIds.filter((id) => kept.every(({ serviceId }) => serviceId !== id));
    artist.services = [...kept, ...offers(company.services, added)];
    artist.commissions ??= {};
    for (const id of added) artist.commissions[id] = firstCommission(company);
    return describe(company, artist);
  }

  api.get(ARTISTS, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'employees.read');
    return company.employees.map((artist) => describe(company, artist));
  });

  api.post(ARTISTS, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'employees.create');
    const artist: Employee = {
      id: randomUUID(),
      name: '',
      color: null,
      photoBlobId: null,
      isActive: true,
      commissionPercent: 0,
      services: [],
    };
    // The artist joins the company only after save has succeeded, so an invalid form or a taken
    // email leaves no half-made one behind.
    const saved = save(company, artist, Draft.parse(request.body));
    company.employees.push(artist);
    return saved;
  });

  api.put(`${ARTISTS}/:id`, async (request: ArtistRequest) => {
    const { company, artist } = pick(request, 'employees.update');
    return save(company, artist, Draft.parse(request.body));
  });

  api.patch(`${ARTISTS}/:id/active`, async (request: ArtistRequest) => {
    const { company, artist, sender } = pick(request, 'employees.update');
    if (sender.employeeId === artist.id) throw new ApiError(409, 'CANNOT_DEACTIVATE_SELF');
    artist.isActive = z.object({ isActive: z.boolean() }).parse(request.body).isActive;
    return describe(company, artist);
  });

  api.post(`${ARTISTS}/:id/resend-invitation`, async (request: ArtistRequest, reply) => {
    const { company, artist } = pick(request, 'employees.update');
    // describe puts 'inactive' first, so an inactive artist ends at ARTIST_NOT_INVITED even with
    // an invitation pending.
    const { status } = describe(company, artist);
    if (status === 'no_access') throw new ApiError(409, 'ARTIST_NO_ACCESS');
    if (status !== 'invited') throw new ApiError(409, 'ARTIST_NOT_INVITED');
    return reply.code(204).send();
  });

  api.put('/api/admin/employees/:id/services', async (request: ArtistRequest, reply) => {
    const { company, artist } = pick(request, 'employee-services.update');
    const { assignments } = Assignments.parse(request.body);
    // Replaces the whole list: a service missing from the assignments is gone afterwards. With a
    // company price of 50, an override of 0 gives 0 and null gives 50, which is why this needs ??
    // and not ||.
    artist.services = assignments.flatMap(({ serviceId, priceOverride, durationOverrideMinutes }) =>
      offers(company.services, [serviceId]).map(({ price, durationMinutes }) => ({
        serviceId,
        price: priceOverride ?? price,
        durationMinutes: durationOverrideMinutes ?? durationMinutes,
      })),
    );
    artist.commissions = Object.fromEntries(
      assignments.map(({ serviceId, commissionValue: value, commissionType: type }) => [
        serviceId,
        value === null ? null : { value, type },
      ]),
    );
    return reply.code(204).send();
  });

  api.post('/api/admin/employees/:id/photo', async (request: ArtistRequest, reply) => {
    const { company, member } = sessions.staff(request);
    demandAny(member, /^employees\.(create|update)$/);
    const artist = company.employees.find(({ id }) => id === request.params.id);
    if (!artist) throw new ApiError(404, 'ARTIST_NOT_FOUND');
    // Read first, so that a request photoIn refuses leaves the old photo id in place.
    const photo = photoIn(request);
    artist.photoBlobId = randomUUID();
    world.uploadedPhotos.set(artist.photoBlobId, photo);
    return reply.code(204).send();
  });
};
