import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { CLIENTS_COLLECTIONS } from '../../src/modules/clients/records/clients-collections';
import { PACKAGE_DURATIONS } from '../../src/modules/clients/records/package-schemas';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { clientsOf } from '../clients';
import { companyWith, demandTranslatable } from '../companies';
import { PageQuery } from '../page-query';
import type { Company, HeldPackage, PackageTemplate } from '../records';
import { inDays } from '../schedule';
import { demand } from '../staff-rights';

declare module '../world' {
  interface World {
    clientPackages: HeldPackage[];
  }
}

const TEMPLATES = '/api/admin/package-templates';

const Template = z.object({
  name: z.string().trim().min(1).max(200),
  durationType: z.literal([0, 1, 2, 3]).nullable(),
  maxServices: z.int().positive().nullable(),
  discountType: z.literal([0, 1]),
  value: z.number().negative(),
  isInclude: z.boolean(),
  status: z.literal([0, 1]),
  serviceIds: z.array(z.string()),
});
const Translation = z.object({ name: z.string().trim().min(1).max(200) });
const Assignment = z.object({
  packageTemplateId: z.string(),
  startAt: z.iso.date().nullable(),
  endAt: z.iso.date().nullable(),
});

type TemplateRequest = FastifyRequest<{ Params: { id: string; language: string } }>;
type PackageRequest = FastifyRequest<{ Params: { id: string; packageId: string } }>;

/** The packages that companies sell, and those that their clients hold. */
export const addPackages: Area = (api, world, sessions) => {
  const norte = companyWith('estudio-norte', world);
  const [cuts, hands] = norte.packageTemplates as [PackageTemplate, PackageTemplate];
  world.clientPackages = [
    { ...hold(norte, 'estudio-norte-1', cuts, inDays(-20), inDays(40)), usedCount: 2 },
    { ...hold(norte, 'estudio-norte-4', hands, inDays(-45), inDays(-16)), usedCount: 3 },
    hold(norte, 'estudio-norte-4', hands, inDays(-5), inDays(24)),
    hold(norte, 'estudio-norte-7', hands, inDays(3), inDays(32)),
    hold(norte, 'ana', cuts, inDays(-3), inDays(90)),
  ];

  function templateOf(request: TemplateRequest): PackageTemplate {
    const { company, member } = sessions.staff(request);
    demand(member, 'package-templates.update');
    const template = company.packageTemplates.find(({ id }) => id === request.params.id);
    if (!template) throw new ApiError(404, 'PACKAGE_TEMPLATE_NOT_FOUND');
    return template;
  }

  api.post(TEMPLATES, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'package-templates.create');
    const template = { ...Template.parse(request.body), id: randomUUID(), textChangedAt: world.now() };
    company.packageTemplates.push(template);
    return template;
  });

  api.put(`${TEMPLATES}/:id`, async (request: TemplateRequest) => {
    const template = templateOf(request);
    const values = Template.parse(request.body);
    if (values.name !== template.name) template.textChangedAt = world.now();
    return Object.assign(template, values);
  });

  api.put(`${TEMPLATES}/:id/translations/:language`, async (request: TemplateRequest, reply) => {
    const template = templateOf(request);
    const { language } = request.params;
    demandTranslatable(sessions.staff(request).company, language);
    const { name } = Translation.parse(request.body);
    template.translations = { ...template.translations, [language]: { name, updatedAt: world.now() } };
    return reply.code(204).send();
  });

  api.delete(`${TEMPLATES}/:id`, async (request: TemplateRequest, reply) => {
    const template = templateOf(request);
    const { company } = sessions.staff(request);
    company.packageTemplates = company.packageTemplates.filter((other) => other !== template);
    return reply.code(204).send();
  });

  api.get('/api/admin/clients/packages/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'client-packages.read');
    return world.journal.page(company, CLIENTS_COLLECTIONS.packages, PageQuery.parse(request.query));
  });

  api.post('/api/admin/clients/:id/packages', async (request: PackageRequest, reply) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'client-packages.create');
    const { packageTemplateId, startAt, endAt } = Assignment.parse(request.body);
    const client = clientsOf(company, world).find(({ clientId }) => clientId === request.params.id);
    if (!client) throw new ApiError(404, 'CLIENT_NOT_FOUND');
    const template = company.packageTemplates.find(({ id }) => id === packageTemplateId);
    if (template?.status !== 0) throw new ApiError(404, 'PACKAGE_TEMPLATE_NOT_FOUND');
    const { durationType } = template;
    const lastDay = durationType === null ? endAt : inDays(PACKAGE_DURATIONS[durationType] - 1);
    const firstDay = durationType === null ? startAt : inDays(0);
    if (!firstDay || !lastDay || lastDay < firstDay) throw new ApiError(400, 'INVALID_PERIOD');
    world.clientPackages.push(hold(company, client.clientId, template, firstDay, lastDay));
    return reply.code(204).send();
  });

  api.delete('/api/admin/clients/:id/packages/:packageId', async (request: PackageRequest, reply) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'client-packages.delete');
    const { id, packageId } = request.params;
    const index = world.clientPackages.findIndex(
      (held) => held.id === packageId && held.clientId === id && held.companyId === company.id,
    );
    if (index < 0) throw new ApiError(404, 'CLIENT_PACKAGE_NOT_FOUND');
    world.clientPackages.splice(index, 1);
    return reply.code(204).send();
  });
};

/** What a client gets stays as it is when the template changes. */
function hold(
  company: Company,
  clientId: string,
  { id: packageTemplateId, ...template }: PackageTemplate,
  startAt: string,
  endAt: string,
): HeldPackage {
  const { name, maxServices, discountType, value, isInclude, status, serviceIds } = template;
  const terms = { name, maxServices, discountType, value, isInclude, status, serviceIds };
  const companyId = company.id;
  return { ...terms, id: randomUUID(), companyId, clientId, packageTemplateId, startAt, endAt, usedCount: 0 };
}
