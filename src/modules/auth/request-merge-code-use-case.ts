import type { HttpAccountMergeRepository } from './http-account-merge-repository';

export class RequestMergeCodeUseCase {
  constructor(private readonly merges: HttpAccountMergeRepository) {}

  execute(phone: string): Promise<void> {
    return this.merges.requestMergeCode(phone);
  }
}
