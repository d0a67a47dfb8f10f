import type { HttpAuthRepository } from './http-auth-repository';

export class RequestEmailCodeUseCase {
  constructor(private readonly auth: HttpAuthRepository) {}

  execute(email: string): Promise<void> {
    return this.auth.requestEmailCode(email);
  }
}
