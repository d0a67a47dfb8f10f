import type { TranslationKey } from '#/core/texts/translation-key';
import type { InboxNotification } from '#/modules/notifications';

type Answered = Exclude<InboxNotification['actionState'], 'pending' | null>;

const ACTION_STATE_LABEL_KEY: Record<Answered, TranslationKey> = {
  confirmed: 'quorvane.notifications.state.confirmed',
  cancelled: 'quorvane.notifications.state.cancelled',
  expired: 'quorvane.notifications.state.expired',
};

const WAITLIST_STATE_LABEL_KEY: Record<Answered, TranslationKey> = {
  confirmed: 'quorvane.waitlist.state.taken',
  cancelled: 'quorvane.waitlist.state.declined',
  expired: 'quorvane.waitlist.state.gone',
};

/** How a notification was answered; null while it waits for an answer, and when it asks for none. */
export function actionStateLabelKey({ type, actionState }: InboxNotification): TranslationKey | null {
  if (actionState === null || actionState === 'pending') return null;
  return (type === 'WaitlistOffer' ? WAITLIST_STATE_LABEL_KEY : ACTION_STATE_LABEL_KEY)[actionState];
}
