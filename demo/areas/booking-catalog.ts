/*
 * Serves a company's booking page: its settings, its catalog as differences from what the app
 * already holds, and the price of a service at a given moment. The sync runs categories, services
 * and employees through one tracker and sends promotion prices apart from them, with a hash to
 * tell whether they changed. priceAt reckons the prices for both the sync and the price route, and
 * toldToClients trims its result for customers.
 */
import { createHash } from 'node:crypto';

import { z } from 'zod';

import { companyClock } from '../../src/modules/accounts/company-clock';
import { toTime } from '../../src/ui/format/times';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { trackChanges } from '../changes';
import { companyAt, companyWith } from '../companies';
import { Time } from '../fields';
import { priceAt } from '../prices';
import { categoryIn, languageOf, readIn, worldIn } from '../reader';
import { offersFor } from '../schedule';
import type { Company } from '../records';

const ids = z.array(z.string());
const CatalogBody = z.object({
  since: z.string().nullable(),
  knownCategoryIds: ids,
  knownServiceIds: ids,
  knownEmployeeIds: ids,
  pricingHash: z.string().nullable(),
});
const CompanyQuery = z.object({ companyId: z.string() });
const PriceQuery = CompanyQuery.extend({
  date: z.iso.date(),
  time: Time,
  employeeId: z.string().optional(),
});

/** What a company's booking page shows. */
export const addBookingCatalog: Area = (api, world, sessions) => {
  // One tracker serves all companies; the company id in the key keeps their lists apart.
  const changesOf = trackChanges(world.now);

  api.get<{ Params: { slug: string } }>('/api/companies/:slug', async (request) => {
    sessions.consumer(request);
    const company = companyAt(request.params.slug, world);
    const { id, slug, name, currency, timeFormat, showPrices } = company;
    const { bookingWindowMonths, allowsMultipleBookings } = company.businessHours;
    const disabledModules = Object.keys(company.modules).filter((code) => !company.modules[code]);
    return {
      id,
      slug,
      name,
      currency,
      bookingWindowMonths,
      allowsMultipleBookings,
      timeFormat,
      showPrices,
      disabledModules,
    };
  });

  api.post('/api/services/catalog/sync', async (request) => {
    sessions.consumer(request);
    const { companyId } = CompanyQuery.parse(request.query);
    const company = companyWith(companyId, world);
    const language = languageOf(request);
    const { since, pricingHash, ...known } = CatalogBody.parse(request.body);
    // Compares the untranslated items and translates only those that changed, so asking in another
    // language doesn't by itself make an item look new. An inactive item is left out beforehand,
    // so to the tracker it is like one that is gone; items without isActive count as active.
    const changes = <Item extends { id: string; isActive?: boolean }>(
      list: string,
      items: readonly Item[],
      knownIds: string[],
      translate = (item: Item) => item,
    ) => {
      const offered = items.filter(({ isActive = true }) => isActive);
      const { changed, removedIds } = changesOf(`${companyId}/${list}`, offered, ({ id }) => id, {
        knownIds,
        since,
      });
      return { changed: changed.map(translate), removedIds };
    };
    // Holds the plain price, as a promotion that starts or ends would otherwise mark the service
    // as changed.
    const services = company.services.map((service) => ({ ...service, effectivePrice: service.price }));
    const pricing = pricingOf(companyWith(companyId, worldIn(language, world)));
    // A pricing of null tells the app that the prices it holds, known by their hash, still stand.
    return {
      categories: changes('categories', company.categories, known.knownCategoryIds, (category) =>
        categoryIn(language, category),
      ),
      services: changes('services', services, known.knownServiceIds, (service) => readIn(language, service)),
      employees: changes('employees', company.employees, known.knownEmployeeIds),
      pricing: pricing.hash === pricingHash ? null : pricing,
      syncedAt: world.now(),
    };
  });

  /** The staff ask too, for a client. */
  api.get<{ Params: { id: string } }>('/api/services/:id/price', async (request) => {
    if (!sessions.sender(request)) throw new ApiError(401);
    const { companyId, employeeId = null, ...day } = PriceQuery.parse(request.query);
    const company = companyWith(companyId, worldIn(languageOf(request), world));
    const serviceId = request.params.id;
    const service = company.services.find(({ id }) => id === serviceId);
    const [offer] = offersFor(company, { serviceId, employeeId });
    if (!service) throw new ApiError(404, 'SERVICE_NOT_FOUND');
    // When offersFor returns nothing, the service's own terms are used, so it still gets a price.
    const price = priceAt(company, offer ?? { ...service, serviceId }, day);
    return sessions.actingCompany(request) ? price : toldToClients(price);
  });
};

/** Clients learn why a price is lower, not why it is higher. */
function toldToClients(price: ReturnType<typeof priceAt>) {
  // With deltas of -10 and 5 only the -10 is listed; the price fields stay as priceAt gave them.
  return { ...price, appliedPromotions: price.appliedPromotions.filter(({ delta }) => delta < 0) };
}

/** What promotions make of the prices now, apart from the services, so that these stay as they are when one ends. */
function pricingOf(company: Company) {
  // Date and time are the company's own, by its time zone.
  const { today: date, minutes } = companyClock(company.timeZone);
  const moment = { date, time: toTime(minutes) };
  const items = company.services
    .map(({ id: serviceId, ...service }) => ({
      serviceId,
      ...toldToClients(priceAt(company, { serviceId, ...service }, moment)),
    }))
    .filter(({ price, effectivePrice }) => price !== effectivePrice);
  // The hash covers only services whose price differs right now. Without any, the list is empty
  // and its hash is the same each time, so an app that has it isn't sent pricing again.
  return { hash: createHash('sha1').update(JSON.stringify(items)).digest('hex'), items };
}
