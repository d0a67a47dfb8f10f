import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { type CompanySession, Permission, useAccountsStore } from '#/modules/accounts';
import { DEFAULT_COMPANY_SETTINGS, NO_BUSINESS_FINANCE } from '#/modules/finance';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { TodayScreen } from './today-screen';

jest.mock('expo-router', () => ({
  useRouter: () => ({ prefetch: () => {} }),
  useNavigation: () => ({ getState: () => ({ preloadedRoutes: [] }) }),
  useIsFocused: () => true,
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const COMPANY = [Permission.BookingsRead, Permission.LedgerTransactionsRead, Permission.LedgerBillingManage];
const ana = (time: string) => agendaBooking(`ana ${time}`, time, { clientName: 'Rosa' });
const bea = (time: string) => agendaBooking(`bea ${time}`, time, { employeeId: 'bea' });

/** At five past ten, to somebody with these rights. */
async function show(permissions: Permission[], employeeId: string | null, bookings = [ana('10:00-11:00')]) {
  jest.useFakeTimers({ now: new Date(2026, 2, 2, 10, 5) });
  const session = { companyId: 'salon', fullService: true, permissions, employeeId, squadEmployeeIds: [] };
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: { ...session, disabledModules: [], timeZone: null } as CompanySession,
  });
  const gives = <Data,>(data: Data) => ({ execute: jest.fn(async () => data) });
  const agenda = agendaReads({ bookings });
  const myFinance = { earnings: null, goal: null, activity: null };
  const requests = {
    syncAgendaBookingsUseCase: gives(bookings),
    syncBusinessFinanceUseCase: gives(NO_BUSINESS_FINANCE),
    syncMyFinanceUseCase: gives(myFinance),
    syncChargeStatusesUseCase: gives([]),
  };
  const { wrapper } = withContainer({
    ...agenda,
    getDashboardViewUseCase: gives(null),
    saveDashboardViewUseCase: gives(undefined),
    getLocalBusinessFinanceUseCase: gives(NO_BUSINESS_FINANCE),
    getLocalMyFinanceUseCase: gives(myFinance),
    getLocalChargeStatusesUseCase: gives([]),
    getLocalCompanySettingsUseCase: gives(DEFAULT_COMPANY_SETTINGS),
    syncCompanySettingsUseCase: gives(DEFAULT_COMPANY_SETTINGS),
    ...requests,
  });
  render(<TodayScreen />, { wrapper });
  await screen.findByTestId('today-page');
  return () => Object.values(requests).map(({ execute }) => execute.mock.calls.length);
}

const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
const scheduled = () => screen.getByTestId('today-scheduled');

test.each<[string, Permission[], string | null, string[], string[]]>([
  ['the owner', COMPANY, null, ['day-collections', 'Hoy'], ['today-view', 'my-projection']],
  ['an artist', [Permission.BookingsReadOwn], 'ana', ['my-projection', 'Tu día'], ['today-view']],
])('%s', async (_who, permissions, employeeId, shown, hidden) => {
  await show(permissions, employeeId);
  const find = (name: string) => [...screen.queryAllByTestId(name), ...screen.queryAllByText(name)];
  expect(shown.map((name) => find(name).length > 0)).toEqual(shown.map(() => true));
  expect(hidden.flatMap(find)).toEqual([]);
});

test('who works in the business that they see chooses whose day it is', async () => {
  await show(COMPANY, 'ana', [ana('10:00-11:00'), bea('10:00-11:00'), bea('09:00-10:00')]);
  expect(scheduled()).toHaveTextContent('Programadas3');
  expect(screen.getByTestId('today-unmarked')).toHaveTextContent(/1 cita sin marcar/);
  expect(screen.getByTestId('day-collections')).toBeTruthy();

  fireEvent.press(screen.getByTestId('today-view-mine'));
  await screen.findByText('Tu día');
  expect(scheduled()).toHaveTextContent('Programadas1');
  expect(screen.queryByTestId('today-unmarked')).toBeNull();
  expect(screen.queryByTestId('day-collections')).toBeNull();
});

test('the day goes on by the clock, without asking the server, and ends at midnight', async () => {
  const requests = await show(COMPANY, null, [ana('10:00-11:00'), ana('12:15-13:00')]);
  const before = requests();
  const next = () => screen.getByTestId('today-next');
  expect(next()).toHaveTextContent(/^Ahora · 10:00/);
  expect(screen.queryByTestId('today-unmarked')).toBeNull();

  await pass(55);
  expect(next()).toHaveTextContent(/^Próxima · 12:15Rosa.*en 1 h 15 min$/);
  expect(screen.getByTestId('today-unmarked')).toHaveTextContent(/1 cita sin marcar/);
  expect(requests()).toEqual(before);

  await pass(13 * 60);
  await screen.findByTestId('today-page');
  // The new day's bookings are read.
  await pass(0);
  expect(scheduled()).toHaveTextContent('Programadas0');
  expect(screen.getByTestId('today-unmarked')).toHaveTextContent(/2 citas sin marcar/);
});
