import type { TranslationKey } from '#/core/texts/translation-key';
import type { Visit, VisitStatus } from '#/modules/bookings';
import { toIsoDate } from '#/ui/format/calendar';
import type { Palette } from '#/ui/theme/palette';

/** A visit that was never confirmed shows as past once its day has gone by. */
export type ShownStatus = VisitStatus | 'past';

export const VISIT_STATUS_LABEL_KEY: Record<ShownStatus, TranslationKey> = {
  pending: 'quorvane.visit.status.pending',
  confirmed: 'quorvane.visit.status.confirmed',
  cancelled: 'quorvane.visit.status.cancelled',
  completed: 'quorvane.visit.status.completed',
  noShow: 'quorvane.visit.status.no-show',
  past: 'quorvane.visit.status.past',
};

export function displayStatus(status: VisitStatus, date: string, now: Date): ShownStatus {
  return status === 'pending' && date < toIsoDate(now) ? 'past' : status;
}

export function isConfirmationOpen({ confirmationOpensAt }: Pick<Visit, 'confirmationOpensAt'>, now: Date) {
  return confirmationOpensAt === null || now.getTime() >= Date.parse(confirmationOpensAt);
}

export function statusColors(colors: Palette): Record<ShownStatus, { background: string; text: string }> {
  const over = { background: colors.surfaceAlt, text: colors.textSecondary };
  return {
    pending: { background: colors.warningSoft, text: colors.warningText },
    confirmed: { background: colors.successSoft, text: colors.success },
    cancelled: { background: colors.dangerSoft, text: colors.danger },
    completed: over,
    noShow: over,
    past: over,
  };
}
