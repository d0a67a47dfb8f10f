import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { demandTranslatable } from '../companies';
import { languageOf } from '../reader';
import type { Company, Role, StaffMember } from '../records';
import { describeRole, describeSquad, giveRole } from '../roles';
import { demand } from '../staff-rights';

const SQUADS = '/api/admin/squads';
const ROLES = '/api/admin/roles';

const SquadBody = z
  .object({
    name: z.string().trim().min(1).max(200),
    leaderEmployeeId: z.string(),
    memberEmployeeIds: z.array(z.string()),
  })
  .refine(({ leaderEmployeeId, memberEmployeeIds }) => !memberEmployeeIds.includes(leaderEmployeeId));
const RoleTexts = z.object({
  name: z.string().trim().min(1).max(100),
  description: z.string().max(300).nullable(),
});
const RoleBody = RoleTexts.extend({ permissionCodes: z.array(z.string()) });
const Access = z.object({
  email: z.email(),
  phone: z.string().nullable(),
  isActive: z.boolean(),
  roleId: z.string(),
});

type TeamRequest = FastifyRequest<{ Params: { id: string; language: string } }>;

/** Who leads whom, and who may do what. */
export const addTeam: Area = (api, world, sessions) => {
  function acting(request: FastifyRequest, right: string) {
    const { company, member } = sessions.staff(request);
    demand(member, right);
    return { company, member };
  }

  function saveSquad(company: Company, id: string, body: unknown) {
    const { name, leaderEmployeeId: leaderId, memberEmployeeIds: memberIds } = SquadBody.parse(body);
    const others = company.squads.filter((squad) => squad.id !== id);
    if (others.some((squad) => squad.leaderId === leaderId)) {
      throw new ApiError(409, 'SQUAD_LEADER_ALREADY_LEADS');
    }
    // An artist belongs to one squad.
    for (const other of others) {
      other.memberIds = other.memberIds.filter((member) => ![leaderId, ...memberIds].includes(member));
    }
    const squad = { id, name, leaderId, memberIds };
    company.squads = [...others, squad];
    followSquads(company);
    return describeSquad(company, squad);
  }

  api.post(SQUADS, async (request) =>
    saveSquad(acting(request, 'squads.create').company, randomUUID(), request.body),
  );

  api.put(`${SQUADS}/:id`, async (request: TeamRequest) => {
    const { company } = acting(request, 'squads.update');
    const { id } = request.params;
    if (!company.squads.some((squad) => squad.id === id)) throw new ApiError(404, 'SQUAD_NOT_FOUND');
    return saveSquad(company, id, request.body);
  });

  api.delete(`${SQUADS}/:id`, async (request: TeamRequest, reply) => {
    const { company } = acting(request, 'squads.delete');
    company.squads = company.squads.filter(({ id }) => id !== request.params.id);
    followSquads(company);
    return reply.code(204).send();
  });

  function pickRole(request: TeamRequest, right: string) {
    const { company, member } = acting(request, right);
    const role = company.roles.find(({ id }) => id === request.params.id);
    if (!role) throw new ApiError(404, 'ROLE_NOT_FOUND');
    if (role.isSystemRole) throw new ApiError(409, 'SYSTEM_ROLE');
    return { company, member, role };
  }

  api.post(ROLES, async (request) => {
    const { company, member } = acting(request, 'roles.create');
    const values = RoleBody.parse(request.body);
    demandHeld(member, values.permissionCodes);
    const role: Role = {
      id: randomUUID(),
      code: null,
      isSystemRole: false,
      ...values,
      textChangedAt: world.now(),
      translations: {},
    };
    company.roles.push(role);
    return describeRole(role, languageOf(request));
  });

  api.put(`${ROLES}/:id`, async (request: TeamRequest) => {
    const { company, member, role } = pickRole(request, 'roles.update');
    const values = RoleBody.parse(request.body);
    const [former, next] = [role.permissionCodes, values.permissionCodes];
    demandHeld(member, [
      ...next.filter((code) => !former.includes(code)),
      ...former.filter((code) => !next.includes(code)),
    ]);
    if (values.name !== role.name || values.description !== role.description) {
      role.textChangedAt = world.now();
    }
    Object.assign(role, values);
    for (const holder of company.staff) if (holder.roleId === role.id) giveRole(holder, role);
    return describeRole(role, languageOf(request));
  });

  api.put(`${ROLES}/:id/translations/:language`, async (request: TeamRequest, reply) => {
    const { company, role } = pickRole(request, 'roles.update');
    const { language } = request.params;
    demandTranslatable(company, language);
    const translation = { ...RoleTexts.parse(request.body), updatedAt: world.now() };
    role.translations = { ...role.translations, [language]: translation };
    return reply.code(204).send();
  });

  api.delete(`${ROLES}/:id`, async (request: TeamRequest, reply) => {
    const { company, role } = pickRole(request, 'roles.delete');
    company.roles = company.roles.filter((other) => other !== role);
    const artist = company.roles.find(({ code }) => code === 'artista')!;
    for (const holder of company.staff) if (holder.roleId === role.id) giveRole(holder, artist);
    return reply.code(204).send();
  });

  api.put('/api/admin/employees/:id/access', async (request: TeamRequest) => {
    const { company, member } = acting(request, 'employee-access.update');
    const { phone, isActive, roleId } = Access.parse(request.body);
    const artist = company.employees.find(({ id }) => id === request.params.id);
    const holder = company.staff.find(({ employeeId }) => employeeId === request.params.id);
    const role = company.roles.find(({ id }) => id === roleId);
    if (!artist || !holder || !role) throw new ApiError(404, 'NOT_FOUND');
    if (holder.roleId !== roleId) {
      if (holder.isOwner) throw new ApiError(403, 'OWNER_ROLE');
      demandHeld(member, role.permissionCodes);
    }
    artist.isActive = isActive;
    holder.phone = phone;
    giveRole(holder, role);
    return { userId: holder.personId, roleId };
  });
};

/** Nobody gives or takes a right that they lack. */
function demandHeld({ rights }: StaffMember, codes: readonly string[]): void {
  if (!codes.every((code) => rights.includes(code))) throw new ApiError(403, 'FORBIDDEN');
}

/** What somebody's rights reach follows from the squad that they lead. */
function followSquads({ staff, squads }: Company): void {
  for (const member of staff) {
    const led = squads.find(({ leaderId }) => leaderId === member.employeeId);
    member.squad = led ? [led.leaderId, ...led.memberIds] : [];
  }
}
