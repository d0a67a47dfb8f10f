import { expect, test } from './test';

interface FailedRead {
  as?: string;
  path: string;
  request: string;
  says: string;
  /** What would tell people that there is nothing. */
  neverSays?: string;
}

const OLD = 'Sin conexión: ves lo último que se sincronizó.';
const NEEDS_NETWORK = 'Sin conexión. Vuelve a intentarlo cuando tengas internet.';

const READS: Record<string, FailedRead> = {
  'the closures of a day': { path: '/agenda-day', request: 'POST /api/admin/catalog/sync', says: OLD },
  'the absences of a month': { path: '/agenda', request: 'POST /api/admin/holidays/sync', says: OLD },
  'who owes the salon': { path: '/clientes', request: 'GET /api/*/pending/sync', says: OLD },
  'who waits at the salon': {
    path: '/clientes',
    request: 'GET /api/admin/waitlist',
    says: 'Lista de espera',
    neverSays: 'Lista de espera · 0',
  },
  'what a customer waits for': {
    as: 'ana',
    path: '/citas',
    request: 'GET /api/clients/me/waitlist',
    says: NEEDS_NETWORK,
  },
  "a template's events": {
    path: '/plantilla-eventos?id=opinion-corte',
    request: 'GET /api/message-templates/*/triggers',
    says: NEEDS_NETWORK,
    neverSays: 'Eventos configurados: 0',
  },
  "a booking's packages": {
    path: '/agenda-edit?id=',
    request: 'GET /api/admin/clients/packages/sync',
    says: NEEDS_NETWORK,
  },
  'how the salon writes the amount of an expense': {
    path: '/gasto',
    request: 'GET /api/admin/me',
    says: 'Esto necesita conexión. Intenta de nuevo cuando tengas red.',
  },
};

for (const [name, { as, path, request, says, neverSays }] of Object.entries(READS)) {
  test(`${name} can't be read, which isn't told as nothing`, async ({ page, server, returnAs }) => {
    server.when(request, { status: 503 });
    const [booking] = server.world.bookings;
    await returnAs(as ?? 'luis', {
      path: path.endsWith('id=') ? path + booking!.id : path,
      companyId: as ? undefined : 'estudio-norte',
    });
    await expect(page.getByText(says, { exact: true }).filter({ visible: true })).toBeVisible({
      timeout: 15_000,
    });
    if (neverSays) await expect(page.getByText(neverSays)).toBeHidden();
  });
}
