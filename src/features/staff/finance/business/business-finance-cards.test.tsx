import { act, fireEvent, render, screen, within } from '@testing-library/react-native';

import { type BusinessFinance, NO_BUSINESS_FINANCE } from '#/modules/finance';

import { BusinessFinanceCards } from './business-finance-cards';

const money = (amount: number) => `$${amount}`;
const pay = jest.fn();
const CASH = { cash: 0, card: 70, credit: 0, total: 70, adjustment: 0, netTotal: 70 };
const OPEN = { isOpen: true, isClosed: false, sessionId: 'day', openingAmount: 0, currentExpectedAmount: 20 };
const STATS = {
  mismatchCount: 0,
  mismatchTotal: 0,
  employeeRanking: [],
  averageTicket: 0,
  newClientsCount: 0,
  returningClientsCount: 0,
  monthlyBalance: 0,
};
const owed = (partyId: string | null, balance: number) => ({ partyId, partyName: `${partyId}`, balance });

async function show(finance: Partial<BusinessFinance>, props = {}): Promise<string[]> {
  render(
    <BusinessFinanceCards
      finance={{ ...NO_BUSINESS_FINANCE, ...finance }}
      money={money}
      requiresCashRegister
      canCloseCash
      onCloseCash={() => {}}
      onPayArtist={pay}
      {...props}
    />,
  );
  const texts = screen.queryAllByText(/./).map(({ props }) => props.children);
  // The icons come with their font.
  await act(async () => {});
  return texts;
}

test.each<[string, Partial<BusinessFinance>, string[]]>([
  ['nothing is known', {}, []],
  [
    'the register is open',
    { cash: CASH, register: OPEN },
    [
      'Caja · hoy',
      'Cerrar caja',
      'Base de caja',
      '$0',
      'Tarjeta',
      '$70',
      'Total cobrado hoy',
      '$70',
      'Efectivo esperado en caja',
      '$20',
      'Cómo se cobró hoy',
      'Tarjeta',
      '$70',
      '100\u00a0%',
    ],
  ],
  [
    'it was closed with too little cash in it, and still says that it is open',
    {
      cash: { ...CASH, card: 0, total: 0, adjustment: -5, netTotal: -5 },
      register: { ...OPEN, isClosed: true },
    },
    [
      'Caja · hoy',
      'Total cobrado hoy',
      '$0',
      'Descuadre de caja',
      '$-5',
      'Neto del día',
      '$-5',
      'La caja de hoy ya está cerrada.',
    ],
  ],
  [
    'the month has brought nothing yet',
    { stats: STATS, balances: [owed('ana', -30)] },
    [
      'Balance · este mes',
      '••••••',
      'Todos los ingresos (servicios y otros) menos los gastos del mes.',
      'Se le debe a',
      'Sin saldos pendientes.',
    ],
  ],
  [
    'artists are owed money',
    { balances: [owed('ana', 50), owed(null, 200), owed('luz', 10), owed('eva', 120)] },
    ['Se le debe a', 'null', '$200', 'eva', '$120', 'Pagar', 'ana', '$50', 'Pagar'],
  ],
])('when %s, the cards tell just that', async (_case, finance, texts) => {
  expect(await show(finance)).toEqual(texts);
});

test('companies without a register see how today was paid; whoever is owed money can be paid', async () => {
  const finance = { cash: CASH, register: OPEN, balances: [owed('ana', 50)] };
  const texts = await show(finance, { requiresCashRegister: false });
  expect(texts[0]).toBe('Cómo se cobró hoy');
  fireEvent.press(screen.getByRole('button', { name: 'Pagar · ana' }));
  expect(pay).toHaveBeenCalledWith('ana');
});

test('each card whose figures could not be read says so, that of the register too', async () => {
  const onRetry = jest.fn();
  await show({ cash: CASH, stats: STATS, balance: 5 }, { onRetry });
  const retries = screen.getAllByRole('button', { name: 'Intentar de nuevo' });
  expect(within(screen.getByTestId('finance-register')).getByRole('alert')).toBeTruthy();
  // Those of the register, the income and the artists.
  expect(retries).toHaveLength(3);
  fireEvent.press(retries[0]!);
  expect(onRetry).toHaveBeenCalled();
});
