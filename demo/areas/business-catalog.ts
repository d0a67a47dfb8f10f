/*
 * Lets staff choose a company's categories and create, change, hide, translate, photograph and
 * delete its services, and set the price display and the WhatsApp messages. Each handler first has
 * the session checked and, but for reading the catalog, a named right; pick does this for the
 * routes on one service, and readDraft checks the form. Changes go straight into the company's
 * records, so they have to stay consistent with what refers to them: artists' offers, bookings and
 * promotion rules.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type {
  MyBusinessCatalogDtoSchema,
  MyServiceDtoSchema,
  ServiceCategoryChoicesDtoSchema,
} from '../../src/modules/business-catalog/records/catalog-schemas';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { TAGGED_CATEGORIES, TAGS } from '../category-tags';
import { demandTranslatable } from '../companies';
import { Language } from '../fields';
import { photoIn } from '../photo-in';
import { categoryIn, languageOf } from '../reader';
import type { Company, Service } from '../records';

const SERVICES = '/api/admin/my-business/services';

const Categories = z.object({ orderedIds: z.array(z.string()) });
const Draft = z.object({
  categoryId: z.string(),
  name: z.string().trim().min(1).max(200),
  durationMinutes: z.int().min(5).max(600),
  price: z.number().min(0).max(99_999_999),
  description: z.string().max(1000),
});
const Translation = z.object({
  name: z.string().trim().min(1).max(200),
  description: z.string().max(1000).nullable(),
});
/**
 * Languages may be left out, but a message that is given can't be empty.
 */
const Messages = z.object({ messages: z.partialRecord(Language, z.string().min(1)) });

type ServiceRequest = FastifyRequest<{ Params: { id: string; language: string } }>;

/** What a company's staff change of what it offers. The consumers' catalog shows it at once. */
export const addBusinessCatalog: Area = (api, world, sessions) => {
  /** The service that the address names, for whoever may change it. */
  function pick(request: ServiceRequest): { company: Company; service: Service } {
    const company = sessions.staffWith('services.update', request);
    const service = company.services.find(({ id }) => id === request.params.id);
    if (!service) throw new ApiError(404, 'SERVICE_NOT_FOUND');
    return { company, service };
  }

  function readDraft(request: FastifyRequest, { categories }: Company) {
    const draft = Draft.parse(request.body);
    // The service has to go into a category the company has chosen, not just one that exists.
    if (!categories.some(({ id }) => id === draft.categoryId)) throw new ApiError(404, 'CATEGORY_NOT_FOUND');
    return draft;
  }

  api.get('/api/admin/categories/available', async (request) => {
    const { categories, services } = sessions.staffWith('categories.read', request);
    const language = languageOf(request);
    return {
      selectedIds: categories.map(({ id }) => id),
      tags: TAGS.map((tag) => categoryIn(language, tag)),
      categories: TAGGED_CATEGORIES.map((category) => ({
        ...categoryIn(language, category),
        serviceCount: services.filter(({ categoryId }) => categoryId === category.id).length,
      })),
    } satisfies z.input<typeof ServiceCategoryChoicesDtoSchema>;
  });

  api.put('/api/admin/categories', async (request) => {
    const company = sessions.staffWith('categories.update', request);
    const { orderedIds } = Categories.parse(request.body);
    // Holds for hidden services too. Without it a service could point to a category the company no
    // longer has.
    if (company.services.some(({ categoryId }) => !orderedIds.includes(categoryId))) {
      throw new ApiError(409, 'CATEGORY_NOT_EMPTY');
    }
    // Only a category the company has now can be removed, so a rule whose target was already gone
    // doesn't block the change.
    const isRemoved = (id: string) =>
      !orderedIds.includes(id) && company.categories.some((category) => category.id === id);
    const rules = company.promotions.flatMap((promotion) => promotion.rules);
    if (rules.some(({ targetType, targetId }) => targetType === 0 && isRemoved(targetId))) {
      throw new ApiError(409, 'CATEGORY_IN_USE');
    }
    // What it has chosen stays allowed, also once businesses of its kind are no longer offered it.
    const allowed = [...company.categories, ...TAGGED_CATEGORIES];
    // The company's own entry comes first in allowed and wins over a tagged one with the same id.
    // An unknown id throws before the assignment, so the old list then stays. Position gives the
    // order: ids b and a, sent in that order, get sortOrder 1 and 2.
    company.categories = orderedIds.map((id, index) => {
      const category = allowed.find((other) => other.id === id);
      if (!category) throw new ApiError(409, 'CATEGORY_NOT_AVAILABLE');
      const { name, translations } = category;
      return { id, name, translations, sortOrder: index + 1 };
    });
    return company.categories.map(({ id, sortOrder }) => ({ id, sortOrder }));
  });

  api.get('/api/admin/my-business/catalog', async (request) => {
    const { company } = sessions.staff(request);
    const { showPrices, hasFullService, currency, categories, services, employees, whatsAppMessages } =
      company;
    // Services include the hidden ones, which can be shown again from here; artists are listed
    // only while active.
    return {
      showPrices,
      fullServiceEnabled: hasFullService,
      currency,
      categories: categories.map((category) => categoryIn(languageOf(request), category)),
      services: services.map(describe),
      artists: employees.filter(({ isActive }) => isActive).map(({ id, name }) => ({ id, name })),
      whatsAppMessages,
    } satisfies z.input<typeof MyBusinessCatalogDtoSchema>;
  });

  api.post(SERVICES, async (request) => {
    const company = sessions.staffWith('services.create', request);
    const service: Service = {
      ...readDraft(request, company),
      id: randomUUID(),
      shortCode: null,
      multiBookingOrder: 9,
      photoBlobId: null,
      isActive: true,
      textChangedAt: world.now(),
      translations: {},
    };
    company.services.push(service);
    return describe(service);
  });

  api.put(`${SERVICES}/:id`, async (request: ServiceRequest) => {
    const { company, service } = pick(request);
    const draft = readDraft(request, company);
    // Only a change of words moves textChangedAt. Translations take updatedAt from the same clock,
    // so the two can be compared to find those older than the text.
    if (draft.name !== service.name || draft.description !== service.description) {
      service.textChangedAt = world.now();
    }
    // Artists without terms of their own go along.
    for (const offer of company.employees.flatMap((artist) => artist.services)) {
      if (offer.serviceId !== service.id) continue;
      // Has to run before the Object.assign below, while service still holds the old terms. When
      // the price goes from 40 to 45, an artist's 40 becomes 45 and a 55 stays. Price and duration
      // are judged apart, and an artist's price that merely equals the company's goes along too.
      if (offer.price === service.price) offer.price = draft.price;
      if (offer.durationMinutes === service.durationMinutes) offer.durationMinutes = draft.durationMinutes;
    }
    return describe(Object.assign(service, draft));
  });

  api.patch(`${SERVICES}/:id/visibility`, async (request: ServiceRequest) => {
    const { service } = pick(request);
    // A hidden service keeps its bookings and its artists' offers; the catalog sync just no longer
    // counts it as offered.
    service.isActive = z.object({ isActive: z.boolean() }).parse(request.body).isActive;
    return describe(service);
  });

  api.delete(`${SERVICES}/:id`, async (request: ServiceRequest, reply) => {
    const { company, service } = pick(request);
    // Past and cancelled bookings count as well, since customers' visits look up the service by
    // its id. Such a service can only be hidden.
    if (
      world.bookings.some(({ companyId, serviceId }) => companyId === company.id && serviceId === service.id)
    )
      throw new ApiError(409, 'SERVICE_IN_USE');
    company.services = company.services.filter((other) => other !== service);
    // Artists' offers refer to the service by id and would otherwise outlive it.
    for (const artist of company.employees) {
      artist.services = artist.services.filter(({ serviceId }) => serviceId !== service.id);
    }
    return reply.code(204).send();
  });

  api.put('/api/admin/services/:id/translations/:language', async (request: ServiceRequest, reply) => {
    const { company, service } = pick(request);
    const { language } = request.params;
    demandTranslatable(company, language);
    const translation = { ...Translation.parse(request.body), updatedAt: world.now() };
    // Other languages stay; the one named is replaced as a whole, so a null description overwrites
    // an earlier one.
    service.translations = { ...service.translations, [language]: translation };
    return reply.code(204).send();
  });

  api.post('/api/admin/services/:id/photo', async (request: ServiceRequest, reply) => {
    const { service } = pick(request);
    // Comes before the new id, so that a request photoIn refuses leaves the earlier photo in
    // place.
    const photo = photoIn(request);
    service.photoBlobId = randomUUID();
    world.uploadedPhotos.set(service.photoBlobId, photo);
    return reply.code(204).send();
  });

  api.delete('/api/admin/services/:id/photo', async (request: ServiceRequest, reply) => {
    pick(request).service.photoBlobId = null;
    return reply.code(204).send();
  });

  api.patch('/api/admin/my-company/show-prices', async (request, reply) => {
    const company = sessions.staffWith('company.settings.manage', request);
    company.showPrices = z.object({ showPrices: z.boolean() }).parse(request.body).showPrices;
    return reply.code(204).send();
  });

  api.put('/api/admin/my-company/whatsapp-message', async (request) => {
    const company = sessions.staffWith('company.settings.manage', request);
    const { messages } = Messages.parse(request.body);
    // Replaces all messages: a language left out of the request loses its own.
    company.whatsAppMessages = messages;
    return { messages };
  });
};

/**
 * Names each field, so shortCode and multiBookingOrder stay out of the answer, and a field added
 * to Service isn't sent until it is listed here.
 */
function describe(service: Service): z.input<typeof MyServiceDtoSchema> {
  const { id, categoryId, name, description, price, durationMinutes } = service;
  const { isActive, photoBlobId, textChangedAt, translations } = service;
  return {
    id,
    categoryId,
    name,
    description,
    price,
    durationMinutes,
    isActive,
    photoBlobId,
    textChangedAt,
    translations,
  };
}
