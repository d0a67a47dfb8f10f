import { companyWith } from '../../demo/companies';

import type { Write } from './write';

const NORTE = 'estudio-norte';

export const operations: Record<string, Write> = {
  'changing how the company works': {
    as: 'luis',
    companyId: NORTE,
    path: '/company-operations',
    prepare: (page) => page.getByTestId('operations-waitlist-more').click(),
    press: ['operations-save'],
    request: 'PUT /api/admin/my-company',
    done: (world) => companyWith(NORTE, world).waitlistOfferIntervalMinutes === 4,
    saysDone: 'Cambios guardados',
    saysFailed: 'No pudimos guardar los cambios',
  },
};
