import type { Person, StaffMember } from './records';

/** The latest version. */
export const TERMS = '2027-01';

export function createPeople(): Person[] {
  return [
    createPerson('ana', 'Ana Torres', 'a customer with visits', { phone: '573004445566' }),
    createPerson('noa', null, 'somebody new, without a name yet', { termsToAccept: [TERMS] }),
    createPerson('luis', 'Luis Rey', 'the owner of Estudio Norte and Barbería Sur'),
    createPerson('marta', 'Marta Gil', 'an artist of Estudio Norte, who sees her own bookings'),
    createPerson('ines', 'Inés Mora', 'an artist of Estudio Norte, who leads a squad'),
    createPerson('clara', 'Clara Paz', 'the owner of Taller Lila, which has a showcase only'),
    createPerson('dora', 'Dora Vélez', 'the owner of Nova, which has only just been approved'),
    createPerson('pablo', 'Pablo Ruiz', 'a customer with new terms to accept, after a reload', {
      termsToAccept: ['2026-07', TERMS],
    }),
    createPerson('eva', 'Eva Sanz', 'a customer who asked for the account to be deleted'),
  ];
}

/** Whoever comes with an address for the first time is new. */
export function personWith(email: string, people: Person[], about: string): Person {
  const known = people.find((person) => person.email === email);
  if (known) return known;
  const newcomer = createPerson(email, null, about, { termsToAccept: [TERMS] });
  people.push(newcomer);
  return newcomer;
}

/** The number under which a company reaches one of its own. */
export function phoneOf(member: StaffMember | undefined, person: Person): string | null {
  return member?.phone === undefined ? person.phone : member.phone;
}

export function createPerson(
  id: string,
  name: string | null,
  about: string,
  details: Partial<Person> = {},
): Person {
  return {
    id,
    email: id.includes('@') ? id : `${id}@example.com`,
    name,
    phone: null,
    about,
    language: 'es',
    termsToAccept: [],
    ...details,
  };
}
