import { byName } from '#/core/by-name';
import { compareTexts } from '#/core/compare-texts';
import { searchable } from '#/core/searchable';
import { type Toggles, withToggles } from '#/core/toggles';

import { InvalidRoleError } from './team-errors';
import type { PermissionEntry, Role, RoleDraft } from './team-schemas';

export const ROLE_NAME_MAX = 100;
export const ROLE_DESCRIPTION_MAX = 300;

const SYSTEM_ROLES = ['admin', 'lider-escuadra', 'recepcionista', 'artista'];

export interface RoleEdits extends Partial<Pick<RoleDraft, 'name' | 'description'>> {
  permissions: Toggles;
}

/** A company's own role is edited as it was written, in whatever language it is shown. */
export function draftOfRole(role: Role): RoleDraft {
  const { isSystem, name, description, baseName, baseDescription, permissionCodes } = role;
  return {
    name: isSystem ? name : baseName,
    description: (isSystem ? description : baseDescription) ?? '',
    permissionCodes,
  };
}

/** The start of a new role like that one, with no more rights than whoever makes it has. */
export function copyOfRole(role: Role, heldCodes: readonly string[]): RoleDraft {
  const draft = draftOfRole(role);
  const permissionCodes = draft.permissionCodes.filter((code) => canGrantPermission(code, heldCodes));
  return { ...draft, name: '', permissionCodes };
}

export function editRole(draft: RoleDraft, { permissions, ...texts }: RoleEdits): RoleDraft {
  return { ...draft, ...texts, permissionCodes: withToggles(draft.permissionCodes, permissions) };
}

/** What is saved of a draft. */
export function roleInput({ name, description, permissionCodes }: RoleDraft) {
  const trimmed = name.trim();
  if (!trimmed) throw new InvalidRoleError();
  return {
    name: trimmed.slice(0, ROLE_NAME_MAX),
    description: description.trim().slice(0, ROLE_DESCRIPTION_MAX) || null,
    permissionCodes: [...new Set(permissionCodes)].sort(),
  };
}

export function splitRoles(roles: readonly Role[]): { system: Role[]; custom: Role[] } {
  const rank = ({ code }: Role) => {
    const place = SYSTEM_ROLES.indexOf(code ?? '');
    return place === -1 ? SYSTEM_ROLES.length : place;
  };
  return {
    system: roles.filter(({ isSystem }) => isSystem).sort((a, b) => rank(a) - rank(b) || byName(a, b)),
    custom: roles.filter(({ isSystem }) => !isSystem).sort(byName),
  };
}

function permissionModule(code: string): string {
  return code.split('.')[0]!;
}

/** What one module of the app has of permissions. */
export interface PermissionGroup {
  module: string;
  /** Those that were searched for. */
  items: PermissionEntry[];
  /** How many of all are chosen. */
  selected: number;
  total: number;
}

export function permissionGroups(
  permissions: readonly PermissionEntry[],
  query: string,
  selectedCodes: readonly string[],
): PermissionGroup[] {
  const text = searchable(query);
  const isWanted = ({ code, description }: PermissionEntry) =>
    [code, description].some((written) => searchable(written).includes(text));
  const modules = [...new Set(permissions.map(({ code }) => permissionModule(code)))].sort();
  return modules
    .map((module) => {
      const entries = permissions.filter(({ code }) => permissionModule(code) === module);
      return {
        module,
        items: entries.filter(isWanted).sort((a, b) => compareTexts(a.code, b.code)),
        selected: entries.filter(({ code }) => selectedCodes.includes(code)).length,
        total: entries.length,
      };
    })
    .filter(({ items }) => items.length > 0);
}

/** People give and take only the rights that they have themselves. */
export function canGrantPermission(code: string, heldCodes: readonly string[]): boolean {
  return heldCodes.includes(code);
}

/** The roles that somebody may give to an artist: none with more rights than their own, but for the one held. */
export function assignableRoles<Option extends Pick<Role, 'id' | 'permissionCodes'>>(
  roles: readonly Option[],
  heldCodes: readonly string[],
  currentRoleId: string | null,
): Option[] {
  return roles.filter(
    ({ id, permissionCodes }) =>
      id === currentRoleId || permissionCodes.every((code) => canGrantPermission(code, heldCodes)),
  );
}
