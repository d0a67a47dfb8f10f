import { useState } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

import { showScheduleFailure } from './show-schedule-failure';

/**
 * Runs the writes of a form, one at a time: it closes when one is done, and else says why it isn't. A write may change
 * or take away what the form was found with, which therefore stays until the write has failed or the form is closed.
 */
export function useSaved<Found extends { isOffline: boolean }>(
  found: Found,
  needsConnection?: TranslationKey,
) {
  const [held, setHeld] = useState<Found | null>(null);
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  return {
    found: held ?? found,
    isWriting: held !== null,
    write: (work: () => Promise<unknown>) =>
      oneAtATime(async () => {
        setHeld(found);
        try {
          await work();
          leave();
        } catch (error) {
          setHeld(null);
          showScheduleFailure(error, found.isOffline, needsConnection);
        }
      }),
  };
}
