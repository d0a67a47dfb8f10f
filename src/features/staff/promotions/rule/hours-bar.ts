import { absenceBar } from '#/modules/agenda';
import { hoursAxis } from '#/modules/promotions';
import { MINUTES_PER_DAY, toMinutes } from '#/ui/format/times';

/** Where hours are chosen. It goes on for an hour beyond a time that lies at its end: some salons open early or late. */
export function hoursBar(startTime: string, endTime: string) {
  const { start, end } = hoursAxis(startTime, endTime);
  const axis = {
    start: toMinutes(startTime) === start ? Math.max(0, start - 60) : start,
    end: toMinutes(endTime) === end ? Math.min(MINUTES_PER_DAY, end + 60) : end,
  };
  return absenceBar(axis, [])!;
}
