import type { BookingStatus } from '#/modules/agenda';

/** Tells at a glance how a booking stands; one that only waits for its day needs no sign. */
export function bookingStatusIcon(status: BookingStatus, isCharged: boolean): string | null {
  if (status === 'no-show') return '🚫';
  if (status === 'cancelled') return '❌';
  if (isCharged) return '💰';
  if (status === 'completed') return '🏁';
  return status === 'confirmed' ? '✅' : null;
}

export function withStatusIcon(text: string, icon: string | null): string {
  return icon ? `${icon} ${text}` : text;
}
