import type { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';

import { type LoginResult, MergeResultDtoSchema } from './schemas';

/** Joins the signed-in account with the one that holds a phone number, which a code sent to that phone proves. */
export class HttpAccountMergeRepository {
  constructor(private readonly http: HttpClient) {}

  async requestMergeCode(phone: string): Promise<void> {
    await this.http.post('/api/clients/merge/request-otp', { phone });
  }

  /** Null when the code is wrong or expired. */
  async merge(phone: string, code: string): Promise<LoginResult | null> {
    try {
      const answer = await this.http.post('/api/clients/merge', { phone, code }, { keepsSessionOn401: true });
      return MergeResultDtoSchema.parse(answer);
    } catch (error) {
      if (error instanceof HttpError && error.status === 401) return null;
      throw error;
    }
  }
}
