/*
 * Checks the typed word and the proof on the device, then sends the request and settles on a
 * status that is pending. The word is checked first, so its error wins when both are wrong.
 */
import { ConfirmationMismatchError, InvalidReauthError } from './errors';
import type { DeletionRequest, HttpAccountDeletionRepository } from './http-account-deletion-repository';
import { isCompleteReauth, isConfirmed } from './rules';
import type { AccountDeletionStatus } from './schemas';
import { settleDeletion } from './settle-deletion';

export class RequestAccountDeletionUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  async execute(request: DeletionRequest): Promise<AccountDeletionStatus> {
    if (!isConfirmed(request.confirmation)) throw new ConfirmationMismatchError();
    if (!isCompleteReauth(request.reauth)) throw new InvalidReauthError();
    // 'eliminar ' goes out as 'eliminar'.
    const confirmation = request.confirmation.trim();
    return settleDeletion(this.deletions, true, () => this.deletions.request({ ...request, confirmation }));
  }
}
