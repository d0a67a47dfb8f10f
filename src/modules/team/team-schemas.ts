import { z } from 'zod';

import { TextTranslationsDtoSchema } from '#/core/texts/translated-text';

/** What the server calls the lists in its change notices. */
export const SQUADS_COLLECTION = 'squads';
export const ROLES_COLLECTION = 'roles';
export const EMPLOYEES_COLLECTION = 'employees';

export const SquadDtoSchema = z
  .object({
    id: z.string(),
    name: z.string(),
    leaderEmployeeId: z.string(),
    leaderName: z.string(),
    /** Without the leader. */
    members: z.array(z.object({ employeeId: z.string(), name: z.string() })),
  })
  .transform(({ leaderEmployeeId, members, ...squad }) => ({
    ...squad,
    leaderId: leaderEmployeeId,
    members: members.map(({ employeeId, name }) => ({ id: employeeId, name })),
  }));

/** Artists under one of them, who leads no other squad. */
export type Squad = z.output<typeof SquadDtoSchema>;

export const RoleDtoSchema = z
  .object({
    id: z.string(),
    /** Of those that come with the app. */
    code: z.string().nullable(),
    name: z.string(),
    description: z.string().nullable(),
    isSystemRole: z.boolean(),
    permissionCodes: z.array(z.string()),
    baseName: z.string().optional(),
    baseDescription: z.string().nullable().optional(),
    /** A translation from before it is out of date. */
    textChangedAt: z.string().default(''),
    translations: TextTranslationsDtoSchema,
  })
  .transform(({ isSystemRole, baseName, baseDescription, ...role }) => ({
    ...role,
    isSystem: isSystemRole,
    /** In the language that the company writes its texts in. */
    baseName: baseName ?? role.name,
    baseDescription: baseDescription === undefined ? role.description : baseDescription,
  }));

/** What those of the staff who have it may do. */
export type Role = z.output<typeof RoleDtoSchema>;

export const PermissionDtoSchema = z.object({ id: z.string(), code: z.string(), description: z.string() });

/** Something that a role may allow. */
export type PermissionEntry = z.output<typeof PermissionDtoSchema>;

export interface TeamRoles {
  roles: Role[];
  permissions: PermissionEntry[];
}

/** What is edited of a squad. */
export interface SquadDraft {
  name: string;
  leaderId: string | null;
  memberIds: string[];
}

/** What is edited of a role. */
export interface RoleDraft {
  name: string;
  description: string;
  permissionCodes: string[];
}

/** How an artist gets into the company, and what they may do there. */
export interface EmployeeAccess {
  email: string;
  phone: string | null;
  isActive: boolean;
  roleId: string;
}
