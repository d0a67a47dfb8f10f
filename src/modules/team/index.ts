export { createTeamModule } from './create-team-module';
export {
  assignableRoles,
  canGrantPermission,
  copyOfRole,
  draftOfRole,
  editRole,
  permissionGroups,
  ROLE_DESCRIPTION_MAX,
  ROLE_NAME_MAX,
  type RoleEdits,
  splitRoles,
} from './role-rules';
export type { RoleSave } from './save-role-use-case';
export type { SquadSave } from './save-squad-use-case';
export {
  assignableArtists,
  draftOfSquad,
  editSquad,
  placementOf,
  SQUAD_NAME_MAX,
  type SquadEdits,
} from './squad-rules';
export { InvalidRoleError, InvalidSquadError, SquadLeaderTakenError } from './team-errors';
export {
  type EmployeeAccess,
  EMPLOYEES_COLLECTION,
  type PermissionEntry,
  type Role,
  type RoleDraft,
  ROLES_COLLECTION,
  type Squad,
  type SquadDraft,
  SQUADS_COLLECTION,
  type TeamRoles,
} from './team-schemas';
