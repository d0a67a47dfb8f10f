import { compareTexts } from '#/core/compare-texts';
import { searchable } from '#/core/searchable';
import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import { onlyDigits } from '#/ui/format/phone';

import { byName } from '#/core/by-name';

const MIN_SEARCHED_DIGITS = 3;

export interface ClientSection {
  /** "A" to "Z", "#" for other signs, null for the clients without a name. */
  letter: string | null;
  clients: CompanyClient[];
}

/** Whether a client has the text in the name, or its digits in the phone. */
export function matchesClient(query: string): (client: CompanyClient) => boolean {
  const text = searchable(query);
  const digits = onlyDigits(query);
  return (client) =>
    searchableName(client).includes(text) ||
    (digits.length >= MIN_SEARCHED_DIGITS && Boolean(client.phone?.includes(digits)));
}

/** By name; those without one come last, by phone. */
export function sortClients(clients: readonly CompanyClient[]): CompanyClient[] {
  const named = clients.flatMap((client) => (client.name ? { name: client.name, client } : []));
  const nameless = clients.filter(({ name }) => !name);
  return [
    ...named.sort(byName).map(({ client }) => client),
    ...nameless.sort((a, b) => compareTexts(a.phone ?? '', b.phone ?? '')),
  ];
}

/** A letter can have several sections, when clients with another sign sort between its own. */
export function clientSections(clients: readonly CompanyClient[], query = ''): ClientSection[] {
  const sections: ClientSection[] = [];
  for (const client of inOrder(clients).filter(matchesClient(query))) {
    const letter = letterOf(client);
    const last = sections.at(-1);
    if (last?.letter === letter) last.clients.push(client);
    else sections.push({ letter, clients: [client] });
  }
  return sections;
}

// Asked for again with each letter that is typed, over thousands of clients.
const sorted = new WeakMap<readonly CompanyClient[], CompanyClient[]>();
const searchableNames = new WeakMap<CompanyClient, string>();

function inOrder(clients: readonly CompanyClient[]): CompanyClient[] {
  const known = sorted.get(clients) ?? sortClients(clients);
  sorted.set(clients, known);
  return known;
}

function searchableName(client: CompanyClient): string {
  const known = searchableNames.get(client) ?? searchable(client.name ?? '');
  searchableNames.set(client, known);
  return known;
}

function letterOf(client: CompanyClient): string | null {
  if (!client.name) return null;
  const letter = searchableName(client).charAt(0).toUpperCase();
  return /^[A-Z]$/.test(letter) ? letter : '#';
}
