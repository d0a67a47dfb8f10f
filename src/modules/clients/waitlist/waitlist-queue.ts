import { compareTexts } from '#/core/compare-texts';
import { companyClock } from '#/modules/accounts';
import type { StaffWaitlistEntry } from '#/modules/clients/records/waitlist-schemas';

/** How far back the history goes. */
export const WAITLIST_HISTORY_DAYS = 183;

export interface WaitlistQueuePlace {
  entry: StaffWaitlistEntry;
  /** From 1, among all who wait, whatever for. */
  position: number;
}

export interface WaitlistHistoryMonth {
  /** YYYY-MM */
  month: string;
  entries: StaffWaitlistEntry[];
}

export function isActive({ state }: StaffWaitlistEntry): boolean {
  return state === 'waiting' || state === 'offered';
}

/** Who waits, the longest first. */
export function activeQueue(entries: readonly StaffWaitlistEntry[]): WaitlistQueuePlace[] {
  return entries
    .filter(isActive)
    .sort((a, b) => compareTexts(a.createdAt, b.createdAt))
    .map((entry, index) => ({ entry, position: index + 1 }));
}

export function clientQueue(entries: readonly StaffWaitlistEntry[], clientId: string): WaitlistQueuePlace[] {
  return activeQueue(entries).filter(({ entry }) => entry.clientId === clientId);
}

/** What became of those who no longer wait, by the months of the company's calendar, the latest first. */
export function waitlistHistory(
  entries: readonly StaffWaitlistEntry[],
  firstDate: string,
  timeZone: string | null,
): WaitlistHistoryMonth[] {
  const months: WaitlistHistoryMonth[] = [];
  const ended = entries.filter((entry) => !isActive(entry));
  for (const entry of ended.sort((a, b) => compareTexts(b.updatedAt, a.updatedAt))) {
    const date = companyClock(timeZone, new Date(entry.updatedAt)).today;
    if (date < firstDate) break;
    const month = date.slice(0, 7);
    const last = months.at(-1);
    if (last?.month === month) last.entries.push(entry);
    else months.push({ month, entries: [entry] });
  }
  return months;
}
