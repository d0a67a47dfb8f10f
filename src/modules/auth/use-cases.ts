import type { HttpAccountMergeRepository } from './http-account-merge-repository';
import type { HttpAuthRepository } from './http-auth-repository';
import type { ClientProfile } from './schemas';

export class RequestEmailCodeUseCase {
  constructor(private readonly auth: HttpAuthRepository) {}

  execute(email: string): Promise<void> {
    return this.auth.requestEmailCode(email);
  }
}

export class GetMyProfileUseCase {
  constructor(private readonly auth: HttpAuthRepository) {}

  execute(): Promise<ClientProfile> {
    return this.auth.getMyProfile();
  }
}

export class RequestMergeCodeUseCase {
  constructor(private readonly merges: HttpAccountMergeRepository) {}

  execute(phone: string): Promise<void> {
    return this.merges.requestMergeCode(phone);
  }
}
