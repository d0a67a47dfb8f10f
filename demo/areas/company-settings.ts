import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { Area } from '../area';
import { Language } from '../fields';
import { photoIn } from '../photo-in';
import type { Company } from '../records';

const COMPANY = '/api/admin/my-company';

const Description = z.object({ description: z.string().trim().min(1).max(300) });
const Contact = z.object({
  phone: z
    .string()
    .regex(/^\d{8,15}$/)
    .nullable(),
});
const Location = z.object({
  latitude: z.number().min(-90).max(90),
  longitude: z.number().min(-180).max(180),
});
const Address = z.object({ address: z.string().min(5).max(200).nullable() });
const Privacy = z.object({
  isPrivate: z.boolean(),
  showAddressInProfile: z.boolean(),
  addressInPostsDefault: z.boolean(),
});

const Hour = z.number().int().min(0).max(23);
/** It replaces the whole record, so nothing may be missing. */
const Detail = z
  .object({
    name: z.string().min(1),
    description: z.string(),
    currency: z.string(),
    timeZoneId: z.string(),
    pilotModeEnabled: z.boolean(),
    defaultCountryCode: z.string(),
    flavor: z.string(),
    timeFormat: z.enum(['12h', '24h']),
    defaultCommissionEnabled: z.boolean(),
    defaultCommissionPercentage: z.number().min(0).max(100).nullable(),
    supportedLanguages: z.array(Language),
    defaultLanguage: Language,
    toleranceHours: z.number().min(0).nullable(),
    latitude: Location.shape.latitude.nullable(),
    longitude: Location.shape.longitude.nullable(),
    reminderSendHour: Hour,
    confirmationCutoffHour: Hour,
    waitlistOfferIntervalMinutes: z.number().int().min(2).max(10),
  })
  .refine(
    (detail) =>
      detail.confirmationCutoffHour > detail.reminderSendHour &&
      detail.defaultCommissionEnabled === (detail.defaultCommissionPercentage !== null),
  );

/** The settings that a company's staff work with, and how they present it. */
export const addCompanySettings: Area = (api, world, sessions) => {
  const managedBy = (request: FastifyRequest) => sessions.staffWith('company.settings.manage', request);

  api.get('/api/admin/me', async (request) => {
    const { company, person } = sessions.staff(request);
    return {
      name: person.name,
      companyName: company.name,
      companyCurrency: company.currency,
      companyNumberFormat: company.numberFormat,
      companyRequiresCashRegister: company.requiresCashRegister,
      companyTimeZoneId: company.timeZone,
      companyDefaultLanguage: company.defaultLanguage,
      companySupportedLanguages: company.supportedLanguages,
    };
  });

  api.patch(`${COMPANY}/description`, async (request, reply) => {
    Object.assign(managedBy(request), Description.parse(request.body));
    return reply.code(204).send();
  });

  api.patch(`${COMPANY}/contact-whatsapp`, async (request) => {
    const company = managedBy(request);
    company.whatsApp = Contact.parse(request.body).phone;
    return { contactWhatsApp: company.whatsApp };
  });

  api.get(COMPANY, async (request) => detailOf(managedBy(request)));

  api.put(COMPANY, async (request, reply) => {
    const company = managedBy(request);
    const { latitude, longitude, timeZoneId, ...detail } = Detail.parse(request.body);
    const position = latitude === null || longitude === null ? null : { latitude, longitude };
    Object.assign(company, detail, { timeZone: timeZoneId, position });
    return reply.code(204).send();
  });

  api.get(`${COMPANY}/location`, async (request) => locationOf(managedBy(request)));

  api.put(`${COMPANY}/location`, async (request) => {
    const company = managedBy(request);
    company.position = Location.parse(request.body);
    return locationOf(company);
  });

  api.get(`${COMPANY}/privacy`, async (request) => privacyOf(managedBy(request)));

  api.put(`${COMPANY}/privacy`, async (request) =>
    privacyOf(Object.assign(managedBy(request), Privacy.parse(request.body))),
  );

  api.put(`${COMPANY}/address`, async (request) =>
    privacyOf(Object.assign(managedBy(request), Address.parse(request.body))),
  );

  api.post(`${COMPANY}/photo`, async (request, reply) => {
    const company = managedBy(request);
    const photo = photoIn(request);
    company.photoBlobId = randomUUID();
    world.uploadedPhotos.set(company.photoBlobId, photo);
    return reply.code(204).send();
  });
};

function locationOf({ position }: Company) {
  return position ?? { latitude: null, longitude: null };
}

function detailOf(company: Company) {
  return {
    name: company.name,
    description: company.description,
    currency: company.currency,
    timeZoneId: company.timeZone,
    pilotModeEnabled: company.pilotModeEnabled,
    defaultCountryCode: company.defaultCountryCode,
    flavor: company.flavor,
    timeFormat: company.timeFormat,
    defaultCommissionEnabled: company.defaultCommissionEnabled,
    defaultCommissionPercentage: company.defaultCommissionPercentage,
    supportedLanguages: company.supportedLanguages,
    defaultLanguage: company.defaultLanguage,
    toleranceHours: company.toleranceHours,
    ...locationOf(company),
    reminderSendHour: company.reminderSendHour,
    confirmationCutoffHour: company.confirmationCutoffHour,
    waitlistOfferIntervalMinutes: company.waitlistOfferIntervalMinutes,
  };
}

function privacyOf({ address, isPrivate, showAddressInProfile, addressInPostsDefault }: Company) {
  return { address, isPrivate, showAddressInProfile, addressInPostsDefault };
}
