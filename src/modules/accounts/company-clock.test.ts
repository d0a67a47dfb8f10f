import { companyClock } from './company-clock';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['America/Bogota', '2026-01-01T04:30:00Z', '2025-12-31', 1410],
  ['America/Bogota', '2026-01-01T05:00:00Z', '2026-01-01', 0],
  ['Pacific/Kiritimati', '2026-01-01T12:05:00Z', '2026-01-02', 125],
])('in %s, %s is %s and minute %i', (timeZone, instant, today, minutes) => {
  expect(companyClock(timeZone, new Date(instant))).toEqual({ today, minutes });
});

test.each([null, '', 'Nowhere/Land'])('the zone %j gives the clock of the device', (timeZone) => {
  expect(companyClock(timeZone, new Date(2026, 0, 5, 9, 30))).toEqual({ today: '2026-01-05', minutes: 570 });
});

test.each([
  ['01/05/2026, 24:00', 0],
  ['01/05/2026, 12:00 AM', 0],
  ['01/05/2026, 12:00\u202fPM', 720],
  ['01/05/2026, 11:00 PM', 1380],
])('phones that write "%s" mean minute %i', (written, minutes) => {
  const format = { format: () => written } as unknown as Intl.DateTimeFormat;
  jest.spyOn(Intl, 'DateTimeFormat').mockReturnValue(format);
  // A time zone of its own: the format of each is kept.
  expect(companyClock(written)).toEqual({ today: '2026-01-05', minutes });
});
