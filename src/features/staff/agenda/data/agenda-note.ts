import type { TranslationKey } from '#/core/texts/translation-key';
import type { AgendaAccess } from '#/modules/agenda';

/** What is said beside the agenda's times: that they may be old, or that closed days may look open to this person. */
export function agendaNote({ context }: AgendaAccess, isOffline: boolean): TranslationKey | null {
  if (isOffline) return 'quorvane.agenda.offline';
  return context.dayOffs && context.weeklyClosures ? null : 'quorvane.common.partly-not-allowed';
}
