/*
 * Puts the waiting list's entries into words in the user's language: the wanted window, the
 * service and artist, how a wait ended and which offers were made. The functions share one way of
 * writing a day, so dates read alike in all of them.
 */
import { compareTexts } from '#/core/compare-texts';
import { useLanguage, useT } from '#/core/texts/use-t';
import { companyClock, useActingCompanySession } from '#/modules/accounts';
import type { StaffWaitlistEntry, StaffWaitlistInput } from '#/modules/clients';
import { shortDate } from '#/ui/format/date-labels';

type Window = Pick<StaffWaitlistInput, 'fromDate' | 'fromTime' | 'toDate' | 'toTime'>;

/** What the waiting list says of its entries. */
export function useWaitlistText() {
  const t = useT();
  const language = useLanguage();
  const timeZone = useActingCompanySession()?.timeZone ?? null;
  const day = (date: string) => shortDate(date, language);
  return {
    day,
    /** The day of an instant, at the company. */
    dayOf: (instant: string) => day(companyClock(timeZone, new Date(instant)).today),
    // One day gives its date once with both times. Over several days each time goes with its own
    // date: the first day's start and the last day's end.
    window: ({ fromDate, fromTime, toDate, toTime }: Window) =>
      fromDate === toDate
        ? `${day(fromDate)} · ${fromTime}–${toTime}`
        : t('quorvane.staff-waitlist.window-days', {
            from: `${day(fromDate)} ${fromTime}`,
            to: `${day(toDate)} ${toTime}`,
          }),
    what({ serviceName, employeeId, employeeName }: StaffWaitlistEntry) {
      // An artist may be set without a name. That part is then left out below and the service
      // stands alone, rather than claiming that anyone will do.
      const artist = employeeName && t('quorvane.staff-waitlist.with', { name: employeeName });
      const whom = employeeId ? artist : t('quorvane.staff-waitlist.any-artist');
      return [serviceName, whom].filter(Boolean).join(' · ');
    },
    state: (state: Exclude<StaffWaitlistEntry['state'], 'waiting' | 'offered'>) =>
      t(`quorvane.staff-waitlist.state.${state}`),
    offers({ offers }: StaffWaitlistEntry) {
      if (offers.length === 0) return t('quorvane.staff-waitlist.no-offers');
      // Copied first, because sort would reorder the entry's own array. The oldest notice comes
      // first, so the arrows follow time.
      const list = [...offers]
        .sort((a, b) => compareTexts(a.notifiedAt, b.notifiedAt))
        .map(
          ({ date, startTime, outcome }) =>
            `${day(date)} ${startTime} (${t(`quorvane.staff-waitlist.outcome.${outcome}`)})`,
        );
      return t('quorvane.staff-waitlist.offers', { list: list.join(' → ') });
    },
  };
}
