import { type CompanySession, Permission } from '#/modules/accounts';

import {
  type AgendaFilter,
  defaultFilter,
  filteredVisible,
  NO_FILTER,
  sanitizeFilter,
} from './agenda-filter';
import {
  bookableEmployees,
  bookingActions,
  canCreateBookings,
  canMoveBooking,
  moveTargets,
} from './booking-rights';
import { absenceWhoOptions } from './choices';
import { absenceActions, absenceTargets, canCloseBusiness, weeklyClosureActions } from './schedule-rights';
import { membersKey, visibleEmployeeIds } from './visibility';

/** Ana's session; her squad are Bea and Eva. */
const sessionWith = (permissions: string[], details: Partial<CompanySession> = {}): CompanySession => ({
  companyId: 'salon',
  permissions,
  employeeId: 'ana',
  squadEmployeeIds: ['bea', 'eva'],
  fullService: true,
  timeZone: null,
  disabledModules: [],
  ...details,
});

test.each<[string[], string, string[] | null]>([
  [['bookings.update'], 'zoe', null],
  [['bookings.update.squad', 'bookings.update.own'], 'ana', ['bea', 'eva', 'ana']],
  [['bookings.update.squad'], 'bea', ['bea', 'eva']],
  [['bookings.update.squad'], 'ana', []],
  [['bookings.update.own'], 'ana', ['ana']],
  [['bookings.update.own'], 'bea', []],
  [['bookings.create'], 'ana', []],
])('with %j, a booking of %s may be given to %j', (permissions, employeeId, targets) => {
  const session = sessionWith(permissions);
  expect(moveTargets(session, 'salon', employeeId)).toEqual(targets && new Set(targets));
  const mayChange = targets === null || targets.length > 0;
  expect(canMoveBooking(session, 'salon', { employeeId, status: 'confirmed' })).toBe(mayChange);
  expect(bookingActions(session, 'salon', employeeId)).toEqual({
    changeStatus: mayChange,
    delete: false,
    history: false,
  });
  expect(canMoveBooking(session, 'salon', { employeeId, status: 'completed' })).toBe(false);
});

test('booking takes somebody to book for, and a client', () => {
  const { BookingsCreate, BookingsCreateOwn, ClientsSearch, ClientsCreate } = Permission;
  const mayBook = (permissions: Permission[], details?: Partial<CompanySession>) =>
    canCreateBookings(sessionWith(permissions, details), 'salon');
  expect(mayBook([BookingsCreate, ClientsSearch])).toBe(true);
  expect(mayBook([BookingsCreateOwn, ClientsCreate])).toBe(true);
  expect(mayBook([BookingsCreate])).toBe(false);
  expect(mayBook([BookingsCreateOwn, ClientsCreate], { employeeId: null })).toBe(false);
  expect(bookableEmployees(null, 'salon')).toEqual(new Set());
  expect(bookableEmployees(sessionWith([BookingsCreate]), 'other')).toEqual(new Set());
});

test('the whole business is closed by who may enter absences for everybody', () => {
  const own = sessionWith(['holidays.create.own', 'holidays.update.squad', 'weekly-closures.delete']);
  expect(absenceTargets(own, 'salon')).toEqual(new Set(['ana']));
  expect(canCloseBusiness(own, 'salon')).toBe(false);
  expect(canCloseBusiness(sessionWith(['holidays.create']), 'salon')).toBe(true);
  expect(absenceActions(own, 'salon', 'bea')).toEqual({ edit: true, delete: false });
  expect(absenceActions(own, 'salon', null)).toEqual({ edit: false, delete: false });
  expect(weeklyClosureActions(own, 'salon', null)).toEqual({ edit: false, delete: true });
});

test('a form offers whom it may be for, and whom it is for already', () => {
  const artists = ['ana', 'bea', 'eva'].map((id) => ({ id, isActive: id !== 'eva' }));
  expect(absenceWhoOptions(artists, null, true, null)).toEqual(['ana', 'bea']);
  expect(absenceWhoOptions(artists, new Set(['ana', 'eva']), true, 'eva')).toEqual(['eva', 'ana']);
  expect(absenceWhoOptions(artists, new Set(), true, null)).toEqual([]);
  expect(absenceWhoOptions(artists, null, false, 'bea')).toEqual(['bea']);
});

test('who sees whom, and the name of a squad', () => {
  const session = sessionWith([]);
  expect(visibleEmployeeIds('company', session)).toBeNull();
  expect(visibleEmployeeIds('squad', session)).toEqual(new Set(['bea', 'eva', 'ana']));
  expect(visibleEmployeeIds('own', session)).toEqual(new Set(['ana']));
  expect(visibleEmployeeIds('own', { ...session, employeeId: null })).toEqual(new Set());
  expect([membersKey([]), membersKey(['b', 'a']), membersKey(new Set(['a', 'b']))]).toEqual([
    '45h',
    '375hje',
    '375hje',
  ]);
});

test('the agenda starts with the squad of who sees everybody', () => {
  const session = sessionWith([]);
  expect(defaultFilter('company', session)).toEqual({ ...NO_FILTER, artists: ['bea', 'eva', 'ana'] });
  expect(defaultFilter('company', { ...session, squadEmployeeIds: [] })).toEqual(NO_FILTER);
  expect([defaultFilter('squad', session), defaultFilter('company', null)]).toEqual([NO_FILTER, NO_FILTER]);
});

test.each<[AgendaFilter, 'squad' | 'own', AgendaFilter, string[]]>([
  [{ artists: ['ana', 'gone'], types: ['off'] }, 'squad', { artists: ['ana'], types: ['off'] }, ['ana']],
  [{ artists: ['gone'], types: [] }, 'squad', NO_FILTER, ['ana', 'bea']],
  [{ artists: ['ana'], types: ['other' as 'off'] }, 'own', NO_FILTER, ['ana', 'bea']],
])('the stored filter %j counts in the scope %s as %j', (stored, scope, filter, shown) => {
  const visible = new Set(['ana', 'bea']);
  expect(sanitizeFilter(stored, visible, scope)).toEqual(filter);
  expect(filteredVisible(visible, filter)).toEqual(new Set(shown));
  expect(filteredVisible(null, filter)).toEqual(filter.artists && new Set(filter.artists));
});
