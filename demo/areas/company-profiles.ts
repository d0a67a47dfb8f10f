import { z } from 'zod';

import type { Area } from '../area';
import { companyAt } from '../companies';
import { companiesNamed, companiesNear } from '../company-search';
import { countMarks, hasMark } from '../marks';
import { maySeePosts } from '../posts';
import type { Company } from '../records';
import { whatsAppMessageFor } from '../whatsapp-message';

const NearQuery = z.object({
  latitude: z.coerce.number(),
  longitude: z.coerce.number(),
  radiusKm: z.coerce.number().positive(),
});
const NameQuery = z.object({ name: z.string().trim().min(2) });

/** How companies are found, and what they show of themselves. */
export const addCompanyProfiles: Area = (api, world, sessions) => {
  api.get('/api/companies', async (request) => {
    sessions.consumer(request);
    const { radiusKm, ...place } = NearQuery.parse(request.query);
    return companiesNear(place, radiusKm, world).map(({ company, distanceKm }) =>
      summarize(company, distanceKm),
    );
  });

  api.get('/api/companies/search', async (request) => {
    sessions.consumer(request);
    return companiesNamed(NameQuery.parse(request.query).name, world).map((company) =>
      summarize(company, null),
    );
  });

  api.get<{ Params: { slug: string } }>('/api/companies/:slug/profile', async (request) => {
    const viewer = sessions.consumer(request);
    const company = companyAt(request.params.slug, world);
    const { id, name, slug, description, photoBlobId, whatsApp, isPrivate } = company;
    return {
      id,
      name,
      slug,
      description,
      profilePhotoBlobId: photoBlobId,
      followerCount: company.otherFollowers + countMarks(world.followedCompanies, id),
      contactWhatsApp: whatsApp,
      canTakeBookings: company.hasFullService,
      whatsAppMessage: whatsAppMessageFor(company, viewer),
      address: company.showAddressInProfile ? company.address : null,
      isPrivate,
      canViewPosts: maySeePosts(company, viewer, world),
      followStatus: followStatus(viewer.id, id),
    };
  });

  function followStatus(personId: string, companyId: string) {
    if (hasMark(world.followedCompanies, personId, companyId)) return 'accepted';
    return hasMark(world.followRequests, personId, companyId) ? 'pending' : 'none';
  }
};

function summarize({ id, slug, name, description, photoBlobId }: Company, distanceKm: number | null) {
  return { id, slug, name, description, profilePhotoBlobId: photoBlobId, distanceKm };
}
