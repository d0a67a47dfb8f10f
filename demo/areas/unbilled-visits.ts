import type { Area } from '../area';
import { LEDGER_LISTS } from '../ledger/lists';
import { PageQuery } from '../page-query';
import { demand } from '../staff-rights';

/** The visits that nobody has charged. */
export const addUnbilledVisits: Area = (api, world, sessions) => {
  api.post('/api/admin/billing/unbilled/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.billing.manage');
    return world.journal.page(company, LEDGER_LISTS.unbilled, PageQuery.parse(request.body));
  });
};
