/*
 * Asks the server for the client's profile at each call, through the auth repository.
 */
import type { HttpAuthRepository } from './http-auth-repository';
import type { ClientProfile } from './schemas';

export class GetMyProfileUseCase {
  constructor(private readonly auth: HttpAuthRepository) {}

  execute(): Promise<ClientProfile> {
    return this.auth.getMyProfile();
  }
}
