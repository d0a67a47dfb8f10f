/*
 * Makes the HTTP calls for signing in and for the client's own profile, and checks the answers it
 * returns against a schema, so that an incomplete one throws. Refusals that callers must tell
 * apart become null, TooManyRequestsError or PhoneTakenError. The session isn't touched here:
 * applying a LoginResult is left to the use cases.
 */
import type { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';

import { PhoneTakenError, tooManyOr } from './errors';
import {
  type ClientProfile,
  ClientProfileDtoSchema,
  type LoginResult,
  LoginResultDtoSchema,
  type SavedProfile,
  SetProfileResultDtoSchema,
} from './schemas';

const WITHOUT_TOKEN = { authenticated: false };

export class HttpAuthRepository {
  constructor(private readonly http: HttpClient) {}

  async requestEmailCode(email: string): Promise<void> {
    try {
      await this.http.post('/api/auth/request-email-code', { email }, WITHOUT_TOKEN);
    } catch (error) {
      throw tooManyOr(error);
    }
  }

  /** Null when the code is wrong or expired. */
  async verifyEmailCode(email: string, code: string): Promise<LoginResult | null> {
    try {
      const answer = await this.http.post('/api/auth/verify-email-code', { email, code }, WITHOUT_TOKEN);
      return LoginResultDtoSchema.parse(answer);
    } catch (error) {
      // A wrong code is an expected outcome and no error. Of the rest, tooManyOr renames a 429,
      // and a failed schema check is thrown on as it is.
      if (error instanceof HttpError && error.status === 401) return null;
      throw tooManyOr(error);
    }
  }

  async loginWithGoogle(idToken: string): Promise<LoginResult> {
    return LoginResultDtoSchema.parse(await this.http.post('/api/auth/google', { idToken }, WITHOUT_TOKEN));
  }

  async loginWithApple(
    identityToken: string,
    fullName: string | null,
    authorizationCode: string | null,
  ): Promise<LoginResult> {
    const body = { identityToken, fullName, authorizationCode };
    return LoginResultDtoSchema.parse(await this.http.post('/api/auth/apple', body, WITHOUT_TOKEN));
  }

  async getMyProfile(): Promise<ClientProfile> {
    return ClientProfileDtoSchema.parse(await this.http.get('/api/clients/me'));
  }

  async setMyProfile(name: string, phone: string): Promise<SavedProfile> {
    try {
      return SetProfileResultDtoSchema.parse(await this.http.put('/api/clients/me', { name, phone }));
    } catch (error) {
      // The code in the answer decides, not the status, so a conflict of another kind is thrown on
      // unchanged.
      if (error instanceof HttpError && error.code === 'PHONE_TAKEN') {
        throw new PhoneTakenError(phone, { cause: error });
      }
      throw error;
    }
  }
}
