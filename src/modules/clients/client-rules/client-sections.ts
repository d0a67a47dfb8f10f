import { byName } from '#/core/by-name';
import { compareTexts } from '#/core/compare-texts';
import { searchable } from '#/core/searchable';
import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import { dialedDigits } from '#/ui/format/phone';

const MIN_SEARCHED_DIGITS = 3;
const PREPARED_AT_ONCE = 500;

export interface ClientSection {
  /** "A" to "Z", "#" for other signs, null for the clients without a name. */
  letter: string | null;
  clients: CompanyClient[];
}

/** Whether a client has the text in the name, or its digits in the phone. */
export function matchesClient(query: string): (client: CompanyClient) => boolean {
  const text = searchable(query);
  const digits = dialedDigits(query);
  return (client) =>
    entryOf(client).text.includes(text) ||
    (digits.length >= MIN_SEARCHED_DIGITS && Boolean(client.phone?.includes(digits)));
}

/** By name; those without one come last, by phone. */
export function sortClients(clients: readonly CompanyClient[]): CompanyClient[] {
  const named = clients.filter(({ name }) => name).map(entryOf);
  const nameless = clients.filter(({ name }) => !name);
  return [
    ...named.sort(inOrder).map(({ client }) => client),
    ...nameless.sort((a, b) => compareTexts(a.phone ?? '', b.phone ?? '')),
  ];
}

/** A letter can have several sections, when clients with another sign sort between its own. */
export function clientSections(clients: readonly CompanyClient[], query = ''): ClientSection[] {
  const sections: ClientSection[] = [];
  for (const client of sortedOnce(clients).filter(matchesClient(query))) {
    const { letter } = entryOf(client);
    const last = sections.at(-1);
    if (last?.letter === letter) last.clients.push(client);
    else sections.push({ letter, clients: [client] });
  }
  return sections;
}

/** Makes ready what `clientSections` needs, a few clients at a time: a tap meanwhile waits for those few only. */
export async function prepareSections(clients: readonly CompanyClient[]): Promise<void> {
  for (let from = 0; from < clients.length; from += PREPARED_AT_ONCE) {
    clients.slice(from, from + PREPARED_AT_ONCE).forEach(entryOf);
    await new Promise((resolve) => setTimeout(resolve));
  }
  sortedOnce(clients);
}

/** By what a client is found and sorted. */
interface Entry {
  client: CompanyClient;
  name: string;
  /** The name as it is searched. */
  text: string;
  /** The text sorts as the name does. */
  isPlain: boolean;
  letter: string | null;
}

// Asked for again with each letter that is typed, over thousands of clients.
const sorted = new WeakMap<readonly CompanyClient[], CompanyClient[]>();
const entries = new WeakMap<CompanyClient, Entry>();

function sortedOnce(clients: readonly CompanyClient[]): CompanyClient[] {
  const known = sorted.get(clients) ?? sortClients(clients);
  sorted.set(clients, known);
  return known;
}

function entryOf(client: CompanyClient): Entry {
  const known = entries.get(client);
  if (known) return known;
  const name = client.name ?? '';
  const text = searchable(name);
  const initial = text.charAt(0).toUpperCase();
  const entry = {
    client,
    name,
    text,
    // The ñ is a letter of its own, and apostrophes sort before all letters.
    isPlain: /^[a-z\d ]*$/.test(text) && !/['’‘ñ]|n\u0303/i.test(name),
    letter: name ? (/^[A-Z]$/.test(initial) ? initial : '#') : null,
  };
  entries.set(client, entry);
  return entry;
}

/** As `byName`, which takes seconds for thousands on Android. */
function inOrder(a: Entry, b: Entry): number {
  return a.isPlain && b.isPlain ? compareTexts(a.text, b.text) : byName(a, b);
}
