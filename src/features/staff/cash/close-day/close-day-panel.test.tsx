import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { SyncEngine } from '#/core/sync/sync-engine';
import { DEFAULT_COMPANY_SETTINGS } from '#/modules/finance';
import { FormSettings } from '#/queries/company-settings/use-form-money';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { CloseDayPanel } from './close-day-panel';

const syncEngine = new SyncEngine({ debounceMs: 0 });
const closeDay = jest.fn(async (..._closing: unknown[]) => {});
let expected = 100;

async function openPanel() {
  const register = { isOpen: true, isClosed: false, sessionId: 's', openingAmount: 0 };
  render(
    <FormSettings value={DEFAULT_COMPANY_SETTINGS}>
      <CloseDayPanel companyId="salon" sessionId="s" date="2026-03-02" />
    </FormSettings>,
    withContainer({
      getRegisterDayUseCase: {
        execute: async () => ({ day: { ...register, currentExpectedAmount: expected }, entries: [] }),
      },
      closeRegisterDayUseCase: { execute: closeDay },
      syncEngine,
    }),
  );
  await screen.findByText(`$ ${Math.abs(expected)}`, { exact: false });
}
async function readAgain(amount: number) {
  expected = amount;
  syncEngine.notify({ collection: 'ledger', modifiedAt: '2026-03-02T10:00:00Z' });
  await act(() => syncEngine.flush());
}
const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));

test('closes with the cash that is there now, under one key until it succeeds', async () => {
  await openPanel();
  // A colleague takes a payment on another phone.
  await readAgain(150);
  await screen.findByText('$ 150');

  closeDay.mockRejectedValueOnce(new HttpError(409, 'PRIOR_DAY_OPEN', ''));
  await press('close-cash-ok');
  await screen.findByRole('alert');
  await waitFor(() => expect(screen.getByTestId('close-cash-ok')).toBeEnabled());
  await press('close-cash-ok');
  const key = closeDay.mock.calls[0]![4];
  expect(closeDay.mock.calls).toEqual(
    [1, 2].map(() => ['salon', 's', 150, null, key, { date: '2026-03-02', amount: 150 }]),
  );
});

test('cash below zero can only be closed with what was counted', async () => {
  expected = -50;
  await openPanel();
  expect(screen.getByTestId('close-cash-ok')).toBeDisabled();
  await press('close-cash-mismatch');
  fireEvent.changeText(screen.getByTestId('close-cash-counted'), '-5');
  expect(screen.getByText('Diferencia: +$ 45')).toBeTruthy();
  expect(screen.getByTestId('close-cash-confirm')).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('close-cash-counted'), '0');
  closeDay.mockReturnValueOnce(new Promise(() => {}));
  await press('close-cash-confirm');
  const shown = { date: '2026-03-02', amount: -50 };
  expect(closeDay).toHaveBeenLastCalledWith('salon', 's', 0, '', expect.any(String), shown);

  // The closed day has nothing in it, and is read before the panel goes.
  await readAgain(0);
  expect(screen.getByText('Diferencia: +$ 50')).toBeTruthy();
});

test('whoever counted a day that a colleague has closed meanwhile is told so', async () => {
  expected = 100;
  await openPanel();
  closeDay.mockRejectedValueOnce(new HttpError(409, 'CASH_REGISTER_ALREADY_CLOSED', ''));
  await press('close-cash-ok');
  await waitFor(() => expect(useAlertQueue.getState()).toHaveLength(1));
});
