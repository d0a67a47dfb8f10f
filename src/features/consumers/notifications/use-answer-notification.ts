import { useState } from 'react';

import { t } from '#/core/texts/t';
import { showFailure, showVisitFailure } from '#/features/consumers/visits/visit-alerts';
import type { InboxNotification } from '#/modules/notifications';
import { takeOutcomeMessageKey } from '#/modules/waitlist';
import { useCancelVisit, useConfirmVisit } from '#/queries/visits/use-visit-actions';
import { useDeclineWaitlistOffer, useTakeWaitlistOffer } from '#/queries/visits/use-waitlist';
import { showAlert } from '#/ui/kit/show-alert';

type Answer = 'confirm' | 'cancel';

/** Confirms or cancels the visit that a notification is about, or takes or declines the slot that it offers. */
export function useAnswerNotification() {
  const { mutateAsync: confirmVisit } = useConfirmVisit();
  const { mutateAsync: cancelVisit } = useCancelVisit();
  const { mutateAsync: takeOffer } = useTakeWaitlistOffer();
  const { mutateAsync: declineOffer } = useDeclineWaitlistOffer();
  /** The notifications whose answer is on its way. */
  const [busyIds, setBusyIds] = useState<ReadonlySet<string>>(new Set());

  const answerOffer = async (entryId: string, answer: Answer) => {
    try {
      if (answer === 'cancel') await declineOffer(entryId);
      else showAlert({ title: t(takeOutcomeMessageKey((await takeOffer(entryId)) ?? 'confirmed')) });
    } catch (error) {
      const tryAgain = t('quorvane.common.try-again');
      const isDeclined = answer === 'cancel';
      showFailure(
        error,
        isDeclined ? { title: tryAgain } : { title: t('quorvane.waitlist.take-failed'), message: tryAgain },
      );
    }
  };
  const answerVisit = async (visitId: string, answer: Answer) => {
    try {
      await (answer === 'cancel' ? cancelVisit : confirmVisit)(visitId);
    } catch (error) {
      showVisitFailure(`quorvane.visit.${answer}-failed`, error);
    }
  };

  const answerNotification = async (notification: InboxNotification, answer: Answer) => {
    const { id, type, waitlistEntryId, bookingGroupId } = notification;
    const isOffer = type === 'WaitlistOffer';
    const subjectId = isOffer ? waitlistEntryId : bookingGroupId;
    if (!subjectId || busyIds.has(id)) return;
    setBusyIds((ids) => new Set(ids).add(id));
    await (isOffer ? answerOffer : answerVisit)(subjectId, answer);
    setBusyIds((ids) => new Set([...ids].filter((other) => other !== id)));
  };
  return { busyIds, answerNotification };
}
