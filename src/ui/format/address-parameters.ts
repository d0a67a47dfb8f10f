import { z } from 'zod';

/** A date (YYYY-MM-DD) that an address names; null for anything that is none of the calendar. */
export function dateParameter(value: unknown): string | null {
  return z.iso.date().safeParse(value).data ?? null;
}

/** A time of day (HH:MM) that an address names. */
export function timeParameter(value: unknown): string | null {
  return z.iso.time({ precision: -1 }).safeParse(value).data ?? null;
}
