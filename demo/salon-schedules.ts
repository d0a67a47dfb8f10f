import { weekdayOf } from '../src/ui/format/calendar';

import type { Schedule } from './records';
import { inDays } from './schedule';

const ONE_AT_A_TIME = {
  slotIntervalMinutes: 30,
  bookingWindowMonths: 1,
  allowsMultipleBookings: false,
  maxBookingsPerRequest: 1,
  maxBookingsForNewClients: 1,
};
const WHOLE_DAY = { startTime: null, endTime: null };

/** The weekday on which Estudio Norte is closed. */
export const NORTE_CLOSED_ON = closedWeekday(0).dayOfWeek;

/** Today there is a meeting, Camilo is on holiday, and Valentina comes later than the others. */
export function norteSchedule(): Schedule {
  const today = inDays(0);
  const holiday = Array.from({ length: 18 }, (_, day) => inDays(day - 4));
  return {
    businessHours: {
      startTime: '09:00',
      endTime: '20:00',
      slotIntervalMinutes: 30,
      bookingWindowMonths: 2,
      allowsMultipleBookings: true,
      maxBookingsPerRequest: 3,
      maxBookingsForNewClients: 2,
    },
    hoursRanges: [
      {
        id: 'agenda',
        daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
        startTime: '08:00',
        endTime: '20:00',
        appliesToCalendarView: true,
        appliesToBooking: false,
      },
    ],
    weeklyClosures: [closedWeekday(0)],
    workOverrides: [
      {
        id: 'valentina',
        employeeId: 'valentina',
        date: null,
        dayOfWeek: weekdayOf(today),
        startTime: '11:00',
        endTime: '18:00',
      },
    ],
    dayOffs: [
      {
        id: 'meeting',
        employeeId: null,
        type: 'training',
        date: today,
        startTime: '08:00',
        endTime: '09:00',
        description: 'Reunión del equipo',
      },
      ...holiday.map((date) => ({
        id: `camilo-${date}`,
        employeeId: 'camilo',
        type: 'vacation',
        date,
        ...WHOLE_DAY,
        description: 'Se va a la costa',
      })),
      {
        id: 'inventory',
        employeeId: null,
        type: 'closed',
        date: inDays(20),
        ...WHOLE_DAY,
        description: 'Inventario',
      },
    ],
  };
}

export function surSchedule(): Schedule {
  return {
    businessHours: { startTime: '10:00', endTime: '20:00', ...ONE_AT_A_TIME },
    hoursRanges: [],
    weeklyClosures: [closedWeekday(0), closedWeekday(1)],
    workOverrides: [],
    dayOffs: [],
  };
}

export function lilaSchedule(): Schedule {
  return {
    businessHours: { startTime: '09:00', endTime: '17:00', ...ONE_AT_A_TIME },
    hoursRanges: [],
    weeklyClosures: [closedWeekday(0)],
    workOverrides: [],
    dayOffs: [],
  };
}

/** Whoever tries the salon on that weekday finds it open, and closed two days later. */
function closedWeekday(weekday: number) {
  const dayOfWeek = weekday === weekdayOf(inDays(0)) ? (weekday + 2) % 7 : weekday;
  return { id: `closed-${weekday}`, dayOfWeek, employeeId: null, ...WHOLE_DAY };
}
