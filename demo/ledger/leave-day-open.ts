import { todayAt } from '../companies';
import type { Company } from '../records';
import type { World } from '../world';

import { bookOf } from './book';

/**
 * Begins with the last day on which somebody came still open, and one of its visits neither charged nor marked; today's register
 * isn't open yet. Gives that day and visit.
 */
export function leaveDayOpen(world: World, company: Company): { date: string; visitId: string } {
  const book = bookOf(company, world);
  const today = todayAt(company);
  book.registers = book.registers.filter(({ date }) => date !== today);
  const { date, visitId } = book.entries.findLast((entry) => entry.visitId && entry.date < today)!;
  book.registers.find((register) => register.date === date)!.isOpen = true;
  book.entries = book.entries.filter((entry) => entry.visitId !== visitId && entry.date < today);
  for (const booking of world.bookings) {
    if (booking.groupId === visitId) booking.status = 'confirmed';
  }
  return { date, visitId: visitId! };
}
