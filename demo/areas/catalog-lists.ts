import { createHash } from 'node:crypto';

import { z } from 'zod';

import type { Area } from '../area';
import type { Company } from '../records';

/** Each list with the right to read it, if it takes one. */
const LISTS: Record<string, { right?: string; read: (company: Company) => unknown }> = {
  employees: { right: 'employees.read', read: (company) => company.employees },
  services: { right: 'services.read', read: (company) => company.services },
  modules: {
    read: ({ modules }) => Object.entries(modules).map(([code, enabled]) => ({ code, enabled })),
  },
  businessHours: { right: 'business-hours.read', read: (company) => company.businessHours },
};

const Body = z.object({ knownHashes: z.record(z.string(), z.string()), lists: z.array(z.string()) });

export const addCatalogLists: Area = (api, _world, sessions) => {
  api.post('/api/admin/catalog/sync', async (request) => {
    const { company, rights } = sessions.staff(request);
    const { knownHashes, lists } = Body.parse(request.body);

    function partOf(name: string) {
      const list = LISTS[name];
      if (!list) return undefined;
      if (list.right && !rights.includes(list.right)) return { hash: null, changed: true, forbidden: true };
      const data = list.read(company);
      const hash = createHash('sha1').update(JSON.stringify(data)).digest('hex');
      return hash === knownHashes[name] ? { hash, changed: false } : { hash, changed: true, data };
    }
    return { parts: Object.fromEntries(lists.map((name) => [name, partOf(name)])) };
  });
};
