import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';

/** Notes that the user ticked the terms. If that fails, the user is asked again after signing in. */
export function useMarkTermsAgreed(): () => Promise<void> {
  const { markTermsAgreedUseCase } = useContainer();
  return () => markTermsAgreedUseCase.execute().catch(captureError);
}
