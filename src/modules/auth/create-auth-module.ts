/*
 * Wires the auth use cases to two repositories over the same httpClient, one for sign-in and the
 * profile, one for merging accounts. The use cases that sign in, merge or complete the profile
 * also get the sessionRepository, because they change the session; those that ask for a code or
 * read the profile do without it.
 */
import type { Infrastructure } from '#/core/infrastructure';

import { CompleteProfileUseCase } from './complete-profile-use-case';
import { HttpAccountMergeRepository } from './http-account-merge-repository';
import { HttpAuthRepository } from './http-auth-repository';
import { LoginWithAppleUseCase } from './login-with-apple-use-case';
import { LoginWithGoogleUseCase } from './login-with-google-use-case';
import { MergeAccountUseCase } from './merge-account-use-case';
import { VerifyEmailCodeUseCase } from './verify-email-code-use-case';
import { GetMyProfileUseCase, RequestEmailCodeUseCase, RequestMergeCodeUseCase } from './use-cases';

export function createAuthModule({
  httpClient,
  sessionRepository,
}: Pick<Infrastructure, 'httpClient' | 'sessionRepository'>) {
  const auth = new HttpAuthRepository(httpClient);
  const merges = new HttpAccountMergeRepository(httpClient);
  // Merging takes both repositories: it reads the profile to find out whether an earlier attempt
  // already went through.
  return {
    requestEmailCodeUseCase: new RequestEmailCodeUseCase(auth),
    verifyEmailCodeUseCase: new VerifyEmailCodeUseCase(auth, sessionRepository),
    loginWithGoogleUseCase: new LoginWithGoogleUseCase(auth, sessionRepository),
    loginWithAppleUseCase: new LoginWithAppleUseCase(auth, sessionRepository),
    completeProfileUseCase: new CompleteProfileUseCase(auth, sessionRepository),
    getMyProfileUseCase: new GetMyProfileUseCase(auth),
    requestMergeCodeUseCase: new RequestMergeCodeUseCase(merges),
    mergeAccountUseCase: new MergeAccountUseCase(merges, sessionRepository, auth),
  };
}
