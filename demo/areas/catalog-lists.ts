import { createHash } from 'node:crypto';

import { z } from 'zod';

import type { Language } from '../../src/core/texts/language';
import type { CALENDAR_LIST_SCHEMAS } from '../../src/modules/agenda/records/calendar-schemas';
import type { Area } from '../area';
import { commissionOf } from '../commissions';
import { phoneOf } from '../people';
import type { Company, Employee } from '../records';
import { type InEach, languageOf } from '../reader';
import { describePermissions, describeRole, describeSquad } from '../roles';
import type { World } from '../world';

type CalendarLists = typeof CALENDAR_LIST_SCHEMAS;
type Read<List> = (company: Company, world: World, language: Language) => List;

const ABSENCE_TYPES: Record<string, InEach<string>> = {
  vacation: { es: 'Vacaciones', en: 'Holidays', fr: 'Congés' },
  sick: { es: 'Incapacidad', en: 'Sick leave', fr: 'Arrêt maladie' },
  personal: { es: 'Asunto personal', en: 'Personal matter', fr: 'Affaire personnelle' },
  training: { es: 'Formación', en: 'Training', fr: 'Formation' },
  closed: { es: 'Cierre del negocio', en: 'Business closed', fr: 'Fermeture du salon' },
};

const CALENDAR_LISTS: { [Name in keyof CalendarLists]: Read<z.input<CalendarLists[Name]>> } = {
  employees: (company, world) =>
    company.employees.map((employee) => describeArtist(employee, company, world)),
  services: ({ services }) => services,
  weeklyClosures: ({ weeklyClosures }) => weeklyClosures,
  workOverrides: ({ workOverrides }) => workOverrides,
  businessHours: ({ businessHours }) => businessHours,
  calendarViewHoursRanges: ({ hoursRanges }) => hoursRanges,
  holidayTypes: (_company, _world, language) =>
    Object.entries(ABSENCE_TYPES).map(([key, names]) => ({ key, value: names[language] })),
};

const LISTS: Record<string, Read<unknown>> = {
  ...CALENDAR_LISTS,
  packageTemplates: ({ packageTemplates }) => packageTemplates,
  promotions: ({ promotions }) => promotions,
  squads: (company) => company.squads.map((squad) => describeSquad(company, squad)),
  roles: ({ roles }, _world, language) => roles.map((role) => describeRole(role, language)),
  permissions: (_company, _world, language) => describePermissions(language),
  modules: ({ modules }) => Object.entries(modules).map(([code, enabled]) => ({ code, enabled })),
};

/** Of these rights, one is enough. Other lists are for everybody who works there. */
const RIGHTS: Record<string, RegExp> = {
  employees: /^employees\.read$/,
  services: /^services\.read$/,
  weeklyClosures: /^weekly-closures\.read$/,
  workOverrides: /^weekly-closures\.read$/,
  businessHours: /^business-hours\.read$/,
  calendarViewHoursRanges: /^business-hours\.read$/,
  packageTemplates: /^(package-templates|client-packages)\.read$/,
  promotions: /^promotions\.read$/,
  squads: /^squads\.read$/,
  roles: /^roles\.read$/,
  permissions: /^permissions\.read$/,
  holidayTypes: /^holidays\.(read|create)/,
};

const Body = z.object({ knownHashes: z.record(z.string(), z.string()), lists: z.array(z.string()) });

export const addCatalogLists: Area = (api, world, sessions) => {
  api.post('/api/admin/catalog/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    const { knownHashes, lists } = Body.parse(request.body);

    function partOf(name: string) {
      const read = LISTS[name];
      if (!read) return undefined;
      const right = RIGHTS[name];
      if (right && !member.rights.some((code) => right.test(code))) {
        return { hash: null, changed: true, forbidden: true };
      }
      const data = read(company, world, languageOf(request));
      const hash = createHash('sha1').update(JSON.stringify(data)).digest('hex');
      return hash === knownHashes[name] ? { hash, changed: false } : { hash, changed: true, data };
    }
    return { parts: Object.fromEntries(lists.map((name) => [name, partOf(name)])) };
  });
};

/** What is as for everybody is null in an artist's terms. */
function describeArtist(
  employee: Employee,
  company: Company,
  { people }: World,
): z.input<CalendarLists['employees']>[number] {
  const { services, commissionPercent: _, commissions: __, ...artist } = employee;
  const member = company.staff.find(({ employeeId }) => employeeId === artist.id);
  const person = people.find(({ id }) => id === member?.personId);
  return {
    ...artist,
    access: person ? { phone: phoneOf(member, person) } : null,
    services: services.map(({ serviceId, price, durationMinutes }) => {
      const service = company.services.find(({ id }) => id === serviceId);
      const commission = commissionOf(employee, serviceId);
      return {
        serviceId,
        priceOverride: price === service?.price ? null : price,
        durationOverrideMinutes: durationMinutes === service?.durationMinutes ? null : durationMinutes,
        commissionValue: commission?.value ?? null,
        commissionType: commission?.type ?? 0,
      };
    }),
  };
}
