import catalogue from '../src/core/texts/catalogue.json';
import { ModuleCode, Permission } from '../src/modules/accounts/types';

import { createAgenda } from './create-agenda';
import { createOneTimeCodes } from './one-time-codes';
import { barberiaSur, estudioNorte, type Salon, tallerLila } from './salons';

export interface Text {
  defaultValue: string;
  translations: Record<string, string>;
}

export interface Person {
  id: string;
  email: string;
  /** Null until the profile is complete. */
  name: string | null;
  /** Digits only, the country's calling code first. */
  phone: string | null;
  /** Told to whoever tries the app. */
  about: string;
  language: string;
  /** Versions of the terms, oldest first. The app asks for one at a time. */
  termsToAccept: string[];
  deletion: { requestedAt: number; notifyClients: boolean } | null;
  /** Those that were switched: what names an alert or one of its channels, and whether it is on. */
  alertSwitches: Map<string, boolean>;
  /** Where push notices go to. */
  pushTokens: Set<string>;
  likedPosts: Set<string>;
  savedPosts: Set<string>;
  followedCompanies: Set<string>;
  mutedCompanies: Set<string>;
}

export interface StaffMember {
  personId: string;
  /** Null for those who serve nobody themselves. */
  employeeId: string | null;
  isOwner: boolean;
  rights: readonly string[];
}

export interface Company extends Salon {
  id: string;
  name: string;
  slug: string;
  photoBlobId: string | null;
  timeZone: string;
  /** Others have a page and a showcase, and no agenda. */
  hasFullService: boolean;
  /** What the company can switch off, and whether it is on. */
  modules: Record<string, boolean>;
  staff: StaffMember[];
}

export type World = ReturnType<typeof createWorld>;

/** The latest version. */
export const TERMS = '2027-01';

/** Everything the server knows, new for each server. */
export function createWorld() {
  let lastInstant = Date.parse(catalogue.syncedAt);

  /** The server's clock. No two readings are the same, so that what changed is always before or after a sync. */
  function now(): string {
    lastInstant = Math.max(lastInstant + 1, Date.now());
    return new Date(lastInstant).toISOString();
  }

  const texts = new Map(
    Object.entries<Text>(catalogue.resources).map(([id, text]) => [
      id,
      { ...text, changedAt: catalogue.syncedAt },
    ]),
  );
  const people = createPeople();
  const companies = createCompanies();

  return {
    now,
    texts,
    changeText(id: string, text: Text): void {
      texts.set(id, { ...text, changedAt: now() });
    },
    codes: createOneTimeCodes(),
    people,
    /** Whoever signs in with an address for the first time is new. */
    personWith(email: string): Person {
      const known = people.find((person) => person.email === email);
      if (known) return known;
      const newcomer = person(email, null, 'came by themselves', { termsToAccept: [TERMS] });
      people.push(newcomer);
      return newcomer;
    },
    companies,
    ...createAgenda(companies),
  };
}

function createPeople(): Person[] {
  return [
    person('ana', 'Ana Torres', 'a customer with visits', { phone: '573004445566' }),
    person('noa', null, 'somebody new, without a name yet', { termsToAccept: [TERMS] }),
    person('luis', 'Luis Rey', 'the owner of Estudio Norte and Barbería Sur'),
    person('marta', 'Marta Gil', 'an artist of Estudio Norte, who sees her own bookings'),
    person('clara', 'Clara Paz', 'the owner of Taller Lila, which has a showcase only'),
    person('pablo', 'Pablo Ruiz', 'a customer with new terms to accept, after a reload', {
      termsToAccept: ['2026-07', TERMS],
    }),
    person('eva', 'Eva Sanz', 'a customer who asked for the account to be deleted', {
      deletion: { requestedAt: Date.now(), notifyClients: false },
    }),
  ];
}

function person(id: string, name: string | null, about: string, details: Partial<Person> = {}): Person {
  return {
    id,
    email: id.includes('@') ? id : `${id}@example.com`,
    name,
    phone: null,
    about,
    language: 'es',
    termsToAccept: [],
    deletion: null,
    alertSwitches: new Map(),
    pushTokens: new Set(),
    likedPosts: new Set(),
    savedPosts: new Set(),
    followedCompanies: new Set(),
    mutedCompanies: new Set(),
    ...details,
  };
}

function createCompanies(): Company[] {
  return [
    {
      ...estudioNorte(),
      id: 'estudio-norte',
      name: 'Estudio Norte',
      slug: 'estudio-norte',
      photoBlobId: '1',
      timeZone: 'America/Bogota',
      hasFullService: true,
      modules: modules(),
      staff: [
        owner('luis'),
        { personId: 'marta', employeeId: 'marta', isOwner: false, rights: [Permission.BookingsReadOwn] },
      ],
    },
    {
      ...barberiaSur(),
      id: 'barberia-sur',
      name: 'Barbería Sur',
      slug: 'barberia-sur',
      photoBlobId: null,
      timeZone: 'Europe/Madrid',
      hasFullService: true,
      modules: modules({ packages: false, waitlist: false }),
      staff: [owner('luis')],
    },
    {
      ...tallerLila(),
      id: 'taller-lila',
      name: 'Taller Lila',
      slug: 'taller-lila',
      photoBlobId: '1',
      timeZone: 'America/Bogota',
      hasFullService: false,
      modules: modules(),
      staff: [owner('clara')],
    },
  ];
}

function owner(personId: string): StaffMember {
  return { personId, employeeId: null, isOwner: true, rights: Object.values(Permission) };
}

function modules(switched: Record<string, boolean> = {}): Record<string, boolean> {
  return { ...Object.fromEntries(Object.values(ModuleCode).map((code) => [code, true])), ...switched };
}
