import type { World } from '../../demo/world';

import type { Write } from './write';

const NORTE = 'estudio-norte';
const inNorte = { as: 'luis', companyId: NORTE };
const request = { personId: 'pablo', id: NORTE };

const answering = {
  ...inNorte,
  path: (world: World) => {
    world.followRequests.push({ ...request, at: world.now() });
    return '/follow-requests';
  },
  saysDone: 'No tienes solicitudes',
  saysFailed: 'No pudimos enviar tu respuesta',
};

export const companySettings: Record<string, Write> = {
  'letting somebody follow the company': {
    ...answering,
    press: [`follow-request-accept-${request.personId}`],
    request: 'POST /api/admin/follow-requests/*/accept',
    done: ({ followedCompanies }) =>
      followedCompanies.filter(({ personId, id }) => personId === request.personId && id === NORTE).length,
  },
  'turning somebody away who asks to follow the company': {
    ...answering,
    press: [`follow-request-reject-${request.personId}`],
    request: 'POST /api/admin/follow-requests/*/reject',
    done: ({ followRequests }) => followRequests.length === 0,
  },
};
