import { abortInFlightReads } from '#/core/http/fetch-with-timeout';
import { useReturnToApp } from '#/platform/use-return-to-app';

/** Else what a screen reads on return would wait behind reads whose connections died while the app slept. */
export function useAbortReadsOnResume(): void {
  useReturnToApp((former) => {
    if (former === 'background') abortInFlightReads();
  });
}
