import type { TranslationKey } from '#/core/texts/translation-key';
import type { BookingStatus, HistoryChange, HistoryEntry, staffStatusChoices } from '#/modules/agenda';

export const STATUS_LABELS: Record<BookingStatus, TranslationKey> = {
  scheduled: 'quorvane.agenda.status.scheduled',
  confirmed: 'quorvane.agenda.status.confirmed',
  completed: 'quorvane.agenda.status.completed',
  'no-show': 'quorvane.agenda.status.no-show',
  cancelled: 'quorvane.agenda.status.cancelled',
};

export const HISTORY_ACTIONS: Record<HistoryEntry['action'], TranslationKey> = {
  created: 'quorvane.agenda.history.created',
  updated: 'quorvane.agenda.history.updated',
  deleted: 'quorvane.agenda.history.deleted',
};

export const FIELD_LABELS: Record<HistoryChange['field'], TranslationKey> = {
  employeeId: 'quorvane.agenda.field.artist',
  serviceId: 'quorvane.agenda.field.service',
  date: 'quorvane.agenda.field.date',
  startTime: 'quorvane.agenda.field.start',
  endTime: 'quorvane.agenda.field.end',
  price: 'quorvane.agenda.field.price',
  description: 'quorvane.agenda.field.notes',
  status: 'quorvane.agenda.field.status',
};

export const MARK_LABELS: Record<ReturnType<typeof staffStatusChoices>[number], TranslationKey> = {
  completed: 'quorvane.agenda.mark.completed',
  'no-show': 'quorvane.agenda.mark.no-show',
  scheduled: 'quorvane.agenda.mark.scheduled',
};
