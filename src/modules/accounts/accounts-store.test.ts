/*
 * Tests the accounts store together with the hooks that read it: the rights, the account shown and
 * the company's clock. The store is one shared object, so each test begins with a reset. Much of
 * it is about precedence, that is which source wins when device, server and person disagree, and
 * about keeping object identity so that screens don't render for nothing.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useSessionStore } from '#/core/sessions/session-store';

import { useAccountsStore } from './accounts-store';
import { type ActiveAccount, type CompanySession, PERSONAL_ACCOUNT } from './types';
import { useActiveAccountView } from './use-active-account-view';
import { useBusinessModules } from './use-business-modules';
import { useCompanyClock } from './use-company-clock';

/**
 * Reads the state afresh on each call; a snapshot kept from before would miss later changes.
 */
const store = () => useAccountsStore.getState();

beforeEach(() => store().reset());

const company = { companyId: 'salon', name: 'Salón', slug: 'salon', profilePhotoBlobId: 'p1' };
const salon: ActiveAccount = { kind: 'company', companyId: 'salon' };

function sessionOf(companyId: string, disabledModules: string[] = []): CompanySession {
  return {
    companyId,
    permissions: ['services.read'],
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: 'America/Bogota',
    disabledModules,
  };
}

test('what the server or the person said wins over what the device knew', () => {
  store().setActive(salon, sessionOf('salon'));
  // What the device remembered comes too late here and changes nothing.
  store().setInitial({ active: PERSONAL_ACCOUNT, companySession: null });
  expect(store().active).toBe(salon);

  store().setActive(PERSONAL_ACCOUNT, null);
  // Going personal with a null session keeps the company's session in the store.
  expect(store()).toMatchObject({ active: PERSONAL_ACCOUNT, companySession: { companyId: 'salon' } });
});

test('a failed load keeps an account that is known, and is told from a good one', () => {
  store().setAccountsFailed();
  // With no account known, a failed load settles on the personal one.
  expect(store()).toMatchObject({ loaded: true, loadFailed: true, resolved: true, active: PERSONAL_ACCOUNT });

  store().reset();
  store().setInitial({ active: salon, companySession: sessionOf('salon') });
  store().setAccountsFailed();
  // Here the device had named the salon, so the failure leaves it active.
  expect(store()).toMatchObject({ loaded: true, loadFailed: true, active: salon });

  store().reload();
  store().setAll({ companies: [company], active: salon, companySession: sessionOf('salon') });
  // A good load after the reload clears the failure flag.
  expect(store()).toMatchObject({ loaded: true, loadFailed: false, companies: [company] });
});

test('the modules of the company are kept current, and nobody is woken for nothing', () => {
  store().setAll({ companies: [], active: salon, companySession: sessionOf('salon', ['posts', 'flows']) });
  const wakes = jest.fn();
  const unsubscribe = useAccountsStore.subscribe(wakes);
  // The same modules in another order are no change.
  store().setDisabledModules('salon', ['flows', 'posts']);
  // Nor is news about a company whose session is not the one held.
  store().setDisabledModules('other', []);
  expect(wakes).not.toHaveBeenCalled();
  unsubscribe();

  store().setDisabledModules('salon', ['roles']);
  const held = store().companySession;
  expect(held).toEqual(sessionOf('salon', ['roles']));

  store().setAll({ companies: [], active: salon, companySession: sessionOf('salon', ['posts', 'flows']) });
  // For the same company, the modules set last win over those that come with the list, and even
  // the session object stays the same.
  expect(store().companySession).toBe(held);
  store().setAll({ companies: [], active: salon, companySession: sessionOf('other', ['posts']) });
  // Another company's session is taken over whole, with its own modules.
  expect(store().companySession).toEqual(sessionOf('other', ['posts']));
});

test('all screens share the same rights until the session changes', () => {
  store().setActive(salon, sessionOf('salon'));
  const one = renderHook(useBusinessModules);
  const other = renderHook(useBusinessModules);
  const rights = one.result.current;
  expect(rights.services).toBe(true);
  // Compared by identity: both hooks get the very same object.
  expect(other.result.current).toBe(rights);

  act(() => store().setAll({ companies: [company], active: salon, companySession: sessionOf('salon') }));
  // Loading the list brings an equal session, so the rights are not built anew.
  expect(one.result.current).toBe(rights);
  act(() => store().setActive(PERSONAL_ACCOUNT, null));
  // The rights go by the active account too, as the store still holds the company's session after
  // this switch.
  expect(one.result.current.services).toBe(false);
});

test('a company is shown by its own name as soon as the list names it', () => {
  useSessionStore.getState().setSession(true, 'Ana');
  store().setInitial({ active: salon, companySession: sessionOf('salon') });
  const view = renderHook(useActiveAccountView);
  // Until the list arrives, the company has only an id, so the person's own name stands in and
  // there is no photo.
  expect(view.result.current).toEqual({ company: null, name: 'Ana', photo: null });

  act(() => store().setAll({ companies: [company], active: salon, companySession: sessionOf('salon') }));
  expect(view.result.current).toEqual({
    company,
    name: 'Salón',
    photo: { companyId: 'salon', blobId: 'p1' },
  });
});

test("the clock goes by the acting company's zone, minute by minute", () => {
  jest.useFakeTimers({ now: new Date('2026-01-01T04:30:00Z') });
  store().setActive(salon, sessionOf('salon'));
  const clock = renderHook(useCompanyClock);
  // 04:30 UTC is 23:30 of the day before in Bogotá: 23 × 60 + 30 = 1410.
  expect(clock.result.current).toEqual({ today: '2025-12-31', nowMinutes: 1410 });

  act(() => jest.advanceTimersByTime(60_000));
  expect(clock.result.current.nowMinutes).toBe(1411);
  act(() => store().setActive(salon, { ...sessionOf('salon'), timeZone: 'UTC' }));
  // A minute has passed, so it is 04:31 in UTC: 4 × 60 + 31 = 271, and the date moves on as well.
  expect(clock.result.current).toEqual({ today: '2026-01-01', nowMinutes: 271 });
  // Later tests would otherwise run on the frozen clock.
  jest.useRealTimers();
});
