import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { geoCellCenter } from '../../src/modules/companies/place/geo-cell';
import type { Area } from '../area';
import { companiesNear, companiesNamed, publicCompanies } from '../company-search';
import { companyWith } from '../companies';
import { hasMark, marksOf } from '../marks';
import { Cursor, pageOf, postsFor, toPostRow } from '../posts';
import { languageOf, worldIn } from '../reader';
import type { Company, Person } from '../records';
import { TRADES } from '../trades';
import { whatsAppMessageFor } from '../whatsapp-message';

const Page = z.object({ categoryId: z.string().nullable(), cursor: Cursor });
/** Strict, so that nobody tells more of where they are than the cell. */
const Cell = z.strictObject({ lat: z.int(), lon: z.int() });
const Discovery = Page.extend({
  cell: Cell.nullable(),
  radiusKm: z.number().positive(),
  query: z.string().min(2).nullable(),
});

const CATEGORIES = Object.values(TRADES).map(({ category }) => category);

/** The posts of the companies that somebody follows, and of those that there are to discover. */
export const addFeeds: Area = (api, world, sessions) => {
  api.post('/api/posts/following', async (request) => {
    const person = sessions.consumer(request);
    const followed = marksOf(world.followedCompanies, person.id);
    return feedOf(
      request,
      person,
      followed.map(({ id }) => companyWith(id, world)),
      Page.parse(request.body),
    );
  });

  api.post('/api/posts/discover', async (request) => {
    const person = sessions.consumer(request);
    const { cell, radiusKm, query, ...page } = Discovery.parse(request.body);
    // Who knows the name finds the company wherever it is.
    if (query) {
      const matches = companiesNamed(query, world);
      const companies = page.cursor ? undefined : matches.map((company) => toFeedCompany(company, person));
      return { ...feedOf(request, person, matches, page), companies };
    }
    if (!cell) return feedOf(request, person, publicCompanies(world), page);
    const near = companiesNear(geoCellCenter(cell), radiusKm, world).map(({ company }) => company);
    return { ...feedOf(request, person, near, page), radiusKmApplied: radiusKm };
  });

  function feedOf(
    request: FastifyRequest,
    person: Person,
    companies: Company[],
    { categoryId, cursor }: z.infer<typeof Page>,
  ) {
    const told = worldIn(languageOf(request), world);
    const posts = postsFor(person, companies, world).filter(
      ({ expiresAt, categoryIds }) => !expiresAt && (!categoryId || categoryIds.includes(categoryId)),
    );
    const { page, nextCursor } = pageOf(posts, cursor);
    return {
      posts: page.map((post) => {
        const company = companyWith(post.companyId, told);
        return { ...toPostRow(post, company, person, world), company: toFeedCompany(company, person) };
      }),
      nextCursor,
      categories: cursor ? undefined : CATEGORIES,
    };
  }

  function toFeedCompany(company: Company, person: Person) {
    const { id, slug, name, photoBlobId, whatsApp } = company;
    return {
      id,
      slug,
      name,
      profilePhotoBlobId: photoBlobId,
      contactWhatsApp: whatsApp,
      followedByMe: hasMark(world.followedCompanies, person.id, id),
      whatsAppMessage: whatsAppMessageFor(company, person),
    };
  }
};
