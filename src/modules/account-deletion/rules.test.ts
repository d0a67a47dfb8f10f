/*
 * Tests when the deletion form may be sent and how the date of a deletion reads. Each form case
 * changes one complete form.
 */
import { formatDeletionWhen } from './format-deletion-when';
import { canSubmit } from './rules';

/**
 * Spaces around the word and the code do no harm.
 */
const complete = {
  preview: { askToNotifyClients: true },
  typed: ' eliminar ',
  reauth: { method: 'email-code', code: ' 123456 ' },
  notifyClients: false,
} as const;

// A missing choice blocks the form only if the preview asks for one.
test.each([
  ['complete', {}, true],
  ['another word', { typed: 'ELIMINA' }, false],
  ['no proof', { reauth: null }, false],
  ['a code too long', { reauth: { method: 'email-code', code: '1234567' } as const }, false],
  ['an empty Google token', { reauth: { method: 'google', idToken: '' } as const }, false],
  ['no choice', { notifyClients: null }, false],
  ['no choice, and none asked for', { notifyClients: null, preview: { askToNotifyClients: false } }, true],
])('a form with %s', (_, changes, expected) => {
  expect(canSubmit({ ...complete, ...changes })).toBe(expected);
});

test('the day of a deletion is written out, and left empty when the server names none', () => {
  // Bogotá is five hours behind UTC, so 14:05 becomes 09:05.
  expect(formatDeletionWhen('2026-09-12T14:05:00Z', 'es', 'America/Bogota')).toBe(
    'sábado, 12 de septiembre, 09:05',
  );
  expect(formatDeletionWhen('', 'es')).toBe('');
});
