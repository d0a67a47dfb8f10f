import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { Area } from '../area';
import { photoIn } from '../photo-in';
import type { Company } from '../records';
import { demand } from '../staff-rights';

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

/** The settings that a company's staff work with, and how they present it. */
export const addCompanySettings: Area = (api, world, sessions) => {
  function managedBy(request: FastifyRequest): Company {
    const { company, member } = sessions.staff(request);
    demand(member, 'company.settings.manage');
    return company;
  }

  api.get('/api/admin/me', async (request) => {
    const { company, person } = sessions.staff(request);
    return {
      name: person.name,
      companyName: company.name,
      companyCurrency: company.currency,
      companyNumberFormat: 'dot_thousands',
      companyRequiresCashRegister: company.requiresCashRegister,
      companyTimeZoneId: company.timeZone,
      companyDefaultLanguage: 'es',
      companySupportedLanguages: ['es', 'en', 'fr'],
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

  api.get(`${COMPANY}/location`, async (request) => managedBy(request).position);

  api.put(`${COMPANY}/location`, async (request) => {
    const company = managedBy(request);
    company.position = Location.parse(request.body);
    return company.position;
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

function privacyOf({ address, isPrivate, showAddressInProfile, addressInPostsDefault }: Company) {
  return { address, isPrivate, showAddressInProfile, addressInPostsDefault };
}
