import { companyWith } from '../../demo/companies';
import { bookOf } from '../../demo/ledger/book';

import type { Write } from './write';

const NORTE = 'estudio-norte';

export const earnings: Record<string, Write> = {
  'setting a goal for the month': {
    as: 'marta',
    companyId: NORTE,
    path: '/mis-ganancias',
    prepare: async (page) => {
      await page.getByTestId('goal-edit').click();
      await page.getByTestId('goal-amount').fill('5000000');
    },
    press: ['goal-save'],
    request: 'PUT /api/earnings-goals/mine',
    done: (world) => bookOf(companyWith(NORTE, world), world).goals.get('marta') === 5_000_000,
    saysDone: (page) => page.getByText(/de tu meta de \$\s5\.000\.000/),
    saysFailed: 'No pudimos guardar la meta.',
  },
};
