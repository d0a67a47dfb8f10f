import { isRefused } from '#/core/http/http-error';
import { writeErrorKey } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidRoleError, InvalidSquadError, SquadLeaderTakenError } from '#/modules/team';

/** Why something of the team wasn't saved or deleted. */
export function teamErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidSquadError) return `quorvane.team.squad.problem.${error.field}`;
  if (error instanceof SquadLeaderTakenError) return 'quorvane.team.squad.problem.leader-taken';
  if (error instanceof InvalidRoleError) return `quorvane.team.role.problem.${error.field}`;
  return writeErrorKey(error, isRefused(error) ? 'quorvane.team.forbidden' : 'quorvane.team.save-failed');
}
