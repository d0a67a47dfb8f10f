import { z } from 'zod';

/*
 * For the dates and times that the app counts with, to sort what it shows into days, windows or hours: a record whose
 * own can't be read would break the screen. What is only shown is any text.
 */

/** YYYY-MM-DD of a date that may come with a time. */
export const CountedDate = z
  .string()
  .transform((text) => text.slice(0, 10))
  .pipe(z.iso.date());

/** HH:MM of a time that may come with seconds. A day ends at 24:00. */
export const CountedTime = z
  .string()
  .regex(/^(([01]\d|2[0-3]):[0-5]\d|24:00)(:|$)/)
  .transform((text) => text.slice(0, 5));
