import { randomUUID } from 'node:crypto';

import { CLIENTS_COLLECTIONS } from '../../src/modules/clients/records/clients-collections';
import type { Area } from '../area';
import { PageQuery } from '../page-query';
import type { Debt } from '../records';
import { inDays } from '../schedule';
import { demand } from '../staff-rights';
import type { World } from '../world';

declare module '../world' {
  interface World {
    debts: Debt[];
  }
}

/** The visits that aren't paid in full. */
export const addDebts: Area = (api, world, sessions) => {
  world.debts = firstDebts(world);

  api.get('/api/transactions/booking-groups/pending/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.billing.manage');
    return world.journal.page(company, CLIENTS_COLLECTIONS.pendingCharges, PageQuery.parse(request.query));
  });
};

/** Of a few who came to Estudio Norte and paid a half. */
function firstDebts({ bookings }: World): Debt[] {
  const today = inDays(0);
  return bookings
    .filter(({ companyId, status }) => companyId === 'estudio-norte' && status === 'completed')
    .filter(({ date }, index) => date < today && index % 15 === 0)
    .map(({ companyId, groupId, personId, date, price }) => ({
      companyId,
      bookingGroupId: groupId,
      transactionId: randomUUID(),
      clientId: personId,
      serviceDate: date,
      totalCharged: price,
      totalPaid: price / 2,
      remainingBalance: price / 2,
    }));
}
