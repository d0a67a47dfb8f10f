import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidRoleError, InvalidSquadError, SquadLeaderTakenError } from '#/modules/team';

/** Why something of the team wasn't saved or deleted. */
export function teamErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidSquadError) return `quorvane.team.squad.problem.${error.field}`;
  if (error instanceof SquadLeaderTakenError) return 'quorvane.team.squad.problem.leader-taken';
  if (error instanceof InvalidRoleError) return `quorvane.team.role.problem.${error.field}`;
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  if (!(error instanceof HttpError)) return 'quorvane.clients.needs-network';
  return error.status === 403 ? 'quorvane.team.forbidden' : 'quorvane.team.save-failed';
}
