import { z } from 'zod';

import type { Area } from '../area';
import { companyWith, memberOf } from '../companies';

const Body = z.object({ companyId: z.string().nullable() });

export const addStaffSessions: Area = (api, world, sessions) => {
  /** Without a company: those that the consumer works for. With one: a session to act for it. */
  api.post('/api/clients/me/staff-session', async (request) => {
    const person = sessions.consumer(request);
    const { companyId } = Body.parse(request.body);
    if (companyId !== null) {
      const tokens = sessions.start('staff', { sub: person.id, companyId });
      const member = memberOf(companyWith(companyId, world), person.id);
      if (member) member.isInvited = false;
      return { available: true, needsCompanySelection: false, ...tokens, companies: null };
    }
    const companies = world.companies.filter((company) => memberOf(company, person.id));
    return {
      available: companies.length > 0,
      needsCompanySelection: companies.length > 1,
      accessToken: null,
      refreshToken: null,
      companies: companies.map(({ id, name, slug, photoBlobId }) => ({
        companyId: id,
        companyName: name,
        companySlug: slug,
        companyProfilePhotoBlobId: photoBlobId,
      })),
    };
  });
};
