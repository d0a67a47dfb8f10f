/** «sábado, 12 de septiembre, 09:05», in the device's time zone unless one is given. Empty when it is no instant. */
export function formatDeletionWhen(instant: string, language: string, timeZone?: string): string {
  const when = new Date(instant);
  if (Number.isNaN(when.getTime())) return '';
  return when.toLocaleString(language, {
    weekday: 'long',
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
    timeZone,
  });
}
